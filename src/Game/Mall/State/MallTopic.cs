namespace LumoGame;

/// <summary>A subject of the mall's rules. It lives as long as the loaded record, so it may keep look-ups of it.</summary>
public abstract class MallTopic(DodOvavManager mall)
{
    protected DodOvavManager Mall => mall;

    protected DodOvavData Data => mall.Data!;

    /// <summary>Completes and repairs its share of a record that was just read; tells whether that changed anything.</summary>
    public virtual bool Ensure() => false;
}
