namespace Engine;

/// <summary>A line of text that the player types.</summary>
public class TextInput : Control, IPointerClick, IPointerDrag
{
    private const float BlinkTime = .5f;

    private readonly TextEdit edit = new();
    private float blink;

    /// <summary>Shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public Label? Hint { get; set; }

    /// <summary>A thin picture beside the label, shown while typing.</summary>
    public Node? Caret { get; set; }

    /// <summary>A picture behind the label, stretched over what is marked.</summary>
    public Node? Mark { get; set; }

    /// <summary>The most characters it takes; 0 has no end.</summary>
    public int Limit { get => edit.Limit; set => edit.Limit = value; }

    public string Text
    {
        get => edit.Text;
        set
        {
            if (edit.Text == value) return;
            edit.Set(value);
            Show();
            Changed.Tell(edit.Text);
        }
    }

    public Listeners<string> Changed { get; } = new();

    /// <summary>Told when typing ends, by the enter key or by a press elsewhere.</summary>
    public Listeners<string> Ended { get; } = new();

    /// <summary>Told after that, when it was the enter key.</summary>
    public Listeners Submitted { get; } = new();

    public bool Editing => Node.Alive() && Node.App.Pointer.Selected == Node && Reacts;

    /// <summary>Begins typing without a tap; the first letter replaces what stands there, or follows it.</summary>
    public void Focus(bool atEnd = false)
    {
        Node.App.Pointer.Select(Node);
        if (atEnd) edit.MoveTo(edit.Text.Length);
        else edit.MarkAll();
        Show();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!Reacts) return;
        if (e.ClickCount > 1) edit.MarkAll();
        else edit.MoveTo(PlaceAt(e));
        Show();
    }

    public void OnDragBegan(PointerEvent e) => edit.MoveTo(PlaceAt(e));

    public void OnDragged(PointerEvent e)
    {
        edit.MoveTo(PlaceAt(e), mark: true);
        Show();
    }

    public override void OnPointerDown(PointerEvent e) { }

    public override void OnSelected() => Show();

    public override void OnDeselected()
    {
        edit.MoveTo(edit.Caret);
        Show();
        Ended.Tell(edit.Text);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected internal override void OnUpdate()
    {
        if (!Editing) return;
        var (text, state) = (edit.Text, (edit.Caret, edit.Marked));
        var input = Node.App.Input;
        Command(input);
        if (input.Typed.Length > 0) edit.Insert(input.Typed);
        blink = (blink + Node.App.Clock.RealDelta) % (2 * BlinkTime);
        if (state != (edit.Caret, edit.Marked) || text != edit.Text) Show();
        else if (Caret.Alive()) Caret.Active = blink < BlinkTime;
        if (text != edit.Text) Changed.Tell(edit.Text);
        if (input.Pressed(Key.Enter) || input.Pressed(Key.Escape)) Node.App.Pointer.Select(null);
        if (input.Pressed(Key.Enter)) Submitted.Tell();
    }

    private void Command(Input input)
    {
        var mark = input.Held(Key.Shift);
        if (input.Struck(Key.Left)) edit.Step(false, mark);
        if (input.Struck(Key.Right)) edit.Step(true, mark);
        if (input.Struck(Key.Home)) edit.MoveTo(0, mark);
        if (input.Struck(Key.End)) edit.MoveTo(edit.Text.Length, mark);
        if (input.Struck(Key.Backspace)) edit.Erase(false);
        if (input.Struck(Key.Delete)) edit.Erase(true);
        if (!input.Held(Key.Control)) return;
        if (input.Pressed(Key.A)) edit.MarkAll();
        if ((input.Pressed(Key.C) || input.Pressed(Key.X)) && edit.MarkedText.Length > 0)
            input.Clipboard.Text = edit.MarkedText;
        if (input.Pressed(Key.X) && edit.MarkedText.Length > 0) edit.Erase(true);
        if (input.Struck(Key.V)) edit.Insert(input.Clipboard.Text);
    }

    private int PlaceAt(PointerEvent e) => Label.Alive() ? Label.Layout.IndexAt(e.In(Label.Node)) : edit.Text.Length;

    private void Show()
    {
        if (!Node.Alive() || !Label.Alive()) return;
        blink = 0;
        Label.Text = edit.Text;
        if (Hint.Alive()) Hint.Node.Active = edit.Text.Length == 0 && !Editing;
        var (start, end) = edit.Marked;
        KeepInSight(XOf(edit.Caret));
        if (Caret.Alive())
        {
            Caret.Active = Editing;
            Stretch(Caret, XOf(edit.Caret) - 1, 2);
        }
        if (Mark.Alive())
        {
            Mark.Active = Editing && end > start;
            Stretch(Mark, XOf(start), XOf(end) - XOf(start));
        }
    }

    private float XOf(int character) => Label!.Layout.BoxOf(character).X;

    /// <summary>A text longer than its field moves, so that the caret stays visible.</summary>
    private void KeepInSight(float caret)
    {
        var node = Label!.Node;
        if (node.Parent is not { } field) return;
        var rect = field.Rect;
        var x = field.ToLocal(node.ToWorld(new Vector2(caret, 0))).X;
        var shift = Math.Min(0, rect.Max.X - 2 - x) + Math.Max(0, rect.X + 2 - x);
        if (shift != 0) node.AnchoredPosition += new Vector2(shift, 0);
    }

    /// <summary>Puts a picture over a part of the label's line.</summary>
    private void Stretch(Node picture, float x, float width)
    {
        var label = Label!.Node;
        var line = Label.Layout.BoxOf(0);
        picture.Size = new Vector2(width, line.Height);
        picture.WorldPosition =
            label.ToWorld(new Vector2(x + width * picture.Pivot.X, line.Y + line.Height * picture.Pivot.Y));
    }
}
