namespace Engine;

public sealed partial class TextLayout
{
    private Box area;
    private TextAlign align;

    /// <summary>Lays the text into a rectangle; every place below counts in the rectangle's space.</summary>
    public void Arrange(Box into, TextAlign by)
    {
        area = into;
        align = by;
    }

    private Vector2 Share => new((int)align % 3 / 2f, (int)align / 3 / 2f);

    /// <summary>Where a line's pen starts, at the line's upper edge.</summary>
    public Vector2 StartOf(TextLine line) =>
        new(area.X + (area.Width - line.Width) * Share.X, area.Max.Y - (area.Height - Size.Y) * Share.Y - line.Top);

    public int LineOf(int character)
    {
        var line = 0;
        while (line + 1 < lines.Count && character >= lines[line + 1].Start) line++;
        return line;
    }

    /// <summary>The room of a character: from the pen before it to the pen after it, as high as its line.</summary>
    public Box BoxOf(int character)
    {
        var line = lines[LineOf(character)];
        var start = StartOf(line);
        var place = character < Count ? places[character] : default;
        return new Box(start.X + PenAt(character), start.Y - line.Height, place.Advance * place.Size, line.Height);
    }

    /// <summary>How many characters stand in lines that the rectangle holds whole.</summary>
    public int Fitting
    {
        get
        {
            var fitting = 0;
            foreach (var line in lines)
                if (line.Top + line.Height <= area.Height + Tolerance) fitting = line.End;
            return fitting;
        }
    }

    /// <summary>The place between two characters that is nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        var line = lines[0];
        foreach (var lower in lines)
            if (StartOf(lower).Y >= point.Y) line = lower;
        var x = point.X - StartOf(line).X;
        var last = line == lines[^1] ? line.End : line.End - 1;
        for (var i = line.Start; i < last; i++)
            if (x < places[i].X + places[i].Advance * places[i].Size / 2 && !Characters.IsMark(rich.Text[i])) return i;
        return last;
    }

    /// <summary>The character at a place of the text with its tags.</summary>
    public int CharacterAt(int source) => rich.CharacterAt(source);

    private float PenAt(int character)
    {
        if (character < Count) return places[character].X;
        if (Count == 0 || rich.Text[^1] == '\n') return 0;
        return places[Count - 1].X + places[Count - 1].Advance * places[Count - 1].Size;
    }
}
