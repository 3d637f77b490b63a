namespace Tools;

/// <summary>Knows what to do about one kind of thing on the screen.</summary>
internal interface IHand
{
    /// <summary>
    /// Does the next thing and tells for how many seconds to watch it; none when there is nothing for this hand.
    /// </summary>
    float? Act();
}
