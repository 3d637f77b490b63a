namespace LumoGame;

/// <summary>
/// Something that ends by itself: an event's round, an offer, the free spins of a day. Its class lies in the feature's
/// folder; the <see cref="Calendar"/> finds it, makes one, and alone looks at the date.
/// </summary>
public interface ITimed
{
    /// <summary>
    /// The stamp at which the present period ends; none while nothing runs. It is worked out from what is saved:
    /// a stamp that ends alike everywhere, or a date by <see cref="TimeUtils.Midnight"/>, which follows the player.
    /// </summary>
    long? Ends { get; }

    /// <summary>
    /// The forms that show the period. Those that are open hear <see cref="GuiForm.OnTurned"/>, and those that wait
    /// unasked don't come any more.
    /// </summary>
    IReadOnlyList<UIFormType> Pages => [];

    /// <summary>
    /// The period has ended. It books what is owed and begins what follows, so that <see cref="Ends"/> lies later, or
    /// is none. The player may be anywhere, also in a level or still on the launch page: it opens nothing.
    /// </summary>
    void Turn();

    /// <summary>
    /// The game has started, or midnight has passed while it stood open: begins what waits for either. It opens
    /// nothing.
    /// </summary>
    void BeginDay() { }
}
