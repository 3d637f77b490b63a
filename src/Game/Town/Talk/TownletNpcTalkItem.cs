namespace LumoGame;

/// <summary>A speech bubble beside its speaker's face; it is as tall as its text needs.</summary>
public sealed class TownletNpcTalkItem : Component
{
    public Image Face = null!;
    public Label Speaker = null!;
    public Typewriter typewriter = null!;

    /// <summary>By the speaker's colour.</summary>
    public LookSwitch Theme = null!;

    public void Talk(TownletNpcTalkData line, Action? endAction, bool hasAnimation)
    {
        var person = GameEntry.DataTable.Row<DRTownCharacter>(line.npcID);
        Face.Sprite = person?.Bust();
        Speaker.Text = person?.Name.ToLocalizedString() ?? "";
        Theme.Show((person?.Color ?? 0) - 1);
        typewriter.ShowText(line.talk, endAction, hasAnimation);
    }
}
