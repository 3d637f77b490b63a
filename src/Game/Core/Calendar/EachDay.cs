namespace LumoGame;

/// <summary>
/// Something that begins anew at the player's midnight. The key keeps the date for which it has begun last.
/// </summary>
public abstract class EachDay(string key) : ITimed
{
    public long? Ends => TimeUtils.Midnight(TimeUtils.SavedDate(key).AddDays(1));

    public virtual IReadOnlyList<UIFormType> Pages => [];

    public void Turn()
    {
        TimeUtils.SaveDate(key, TimeUtils.Now);
        BeginAnew();
    }

    public virtual void BeginDay() { }

    /// <summary>Comes once, however many days have passed.</summary>
    protected abstract void BeginAnew();
}
