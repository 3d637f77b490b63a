/*
 * Puts a level's extra widgets through their motions for the gallery. OnStarted does what is
 * needed once: the goal that is missing, the side lines, the button's three gestures and the stops
 * of the map. It then calls Play, which sets off the timed pieces and books itself again every six
 * seconds.
 */
namespace LumoGame;

/// <summary>Plays again and again what a level's templates may hold beside its display.</summary>
public sealed class LevelSample : Component
{
    private const float Round = 6;
    private const int HardLevel = 12, Tickets = 3;

    private static readonly CandyGoal[] Goals =
        [new CollectCandyGoal { candyType = CandyColor.Red, amount = 18 },
            new CollectElementGoal { elementType = ElementType.Ice, amount = 7 }];

    public GuideGoalBanner Banner = null!;
    public LeftUIElement Missing = null!;
    public SuggestedMatchLine[] Sides = [];
    public MessageHandler Strip = null!;
    public EncourgeText Praise = null!;
    public TicketParticle Shower = null!;
    public SlidingTip Tip = null!;
    public ButtonExtension Press = null!;
    public Label Heard = null!;
    public Node Guide = null!, Stop = null!;
    public MapConfig Map = new();

    private Node? guide;

    protected override void OnStarted()
    {
        Missing.Fill(Goals[0], HardLevel);
        // A side's index becomes its position, so Sides must be in the order of that enum.
        foreach (var (index, side) in Sides.Index()) side.SetPosition((SuggestedMatchLine.Position)index);
        Press.onClick.Add(() => Heard.Text = "Clicked");
        Press.onDoubleClick.Add(() => Heard.Text = "Clicked twice");
        Press.onPress.Add(() => Heard.Text = "Held");
        foreach (var (index, place) in Map.GetPoses().Index())
        {
            // Stop serves as the pattern: each pose gets a copy of it, switched on and numbered
            // upwards from the map's first page.
            var stop = Stop.Copy(Map.levelButtonPosConfig.Node);
            stop.Active = true;
            stop.LocalPosition = place;
            stop.Find<Label>(withHidden: true)!.Text = $"{Map.startPage + index}";
        }
        Play();
    }

    private void Play()
    {
        Banner.Show(Goals, HardLevel);
        Strip.ShowMessage("Everything in place");
        Strip.ShowTicketMessage(Tickets);
        Praise.SetEncourgeType(EncourgeType.goalComplete);
        Praise.StartAnimation();
        Shower.Play(Tickets, Shower.Node.LocalPosition.Y);
        Tip.OpenTipsObj();
        // The last round's copy goes first, or the guides would pile up. In the first round there
        // is none.
        if (guide.Alive()) guide.Destroy();
        guide = Guide.Copy(Guide.Parent);
        guide.Active = true;
        After(Round, Play);
    }
}
