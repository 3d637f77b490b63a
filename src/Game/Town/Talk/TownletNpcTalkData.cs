namespace LumoGame;

/// <summary>One line of a talk.</summary>
public sealed record TownletNpcTalkData(int npcID, bool OnRight, string talk)
{
    /// <summary>Reads "person:side:text key" each, and leaves out what is none.</summary>
    public static IEnumerable<TownletNpcTalkData> Parse(IEnumerable<string> lines)
    {
        foreach (var line in lines)
            if (line.Split(':') is [var who, var side, var key] && int.TryParse(who, out var person))
                yield return new TownletNpcTalkData(person, side != "0", key.ToLocalizedString());
    }
}

public sealed record TownletNpcTalkPanelData(TownletTaskData taskData, Action? onCloseAction = null);
