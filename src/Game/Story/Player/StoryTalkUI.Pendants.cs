/*
 * Places a talk's overlays and keeps them across talks. EnterPendants tells those on stage of the
 * new talk and then adds its own; Finish tells them when it ends. An overlay stays listed until
 * RemovePendantUI is called for it or it is found dead.
 */
namespace LumoGame;

public sealed partial class StoryTalkUI
{
    private readonly List<StoryPendantUI> pendantUIs = [];

    public void RemovePendantUI(StoryPendantUI pendant) => pendantUIs.Remove(pendant);

    private void EnterPendants(StoryTalk talk)
    {
        // Comes before the new overlays are made, for ShowPendant tells those itself and they
        // would hear it twice.
        NotifyAllPendantUI(nameof(StoryPendantUI.OnEnterTalk), pendant => pendant.OnEnterTalk(talk));
        foreach (var pendant in talk.pendantList.OfType<StoryPendant>())
            Soon(pendant.delay, () => ShowPendant(pendant, talk));
    }

    private void ShowPendant(StoryPendant pendant, StoryTalk talk)
    {
        if (string.IsNullOrEmpty(pendant.obj)) Log.Error("Story Pendant的obj配置不能为空");
        else if (!Node.App.Templates.Has(pendant.obj))
            Log.Info($"The talk {talk.name} has no overlay \"{pendant.obj}\".");
        else
        {
            var overlay = Node.App.Templates.Make(pendant.obj, Overlays);
            overlay.AnchoredPosition = pendant.pos;
            if (overlay.Get<StoryPendantUI>() is not { } view) return;
            pendantUIs.Add(view);
            view.OnInit(pendant, this);
            view.OnEnterTalk(talk);
        }
    }

    private void NotifyAllPendantUI(string moment, Action<StoryPendantUI> tell)
    {
        var at = StoryRecorder.Current;
        // Goes through a copy, since an overlay may remove itself while it is told.
        foreach (var pendant in pendantUIs.ToArray())
        {
            if (pendant.Alive()) tell(pendant);
            else if (pendantUIs.Remove(pendant))
                Log.Error($"{moment}的时候出现pendant ui为空的情况，chapter={at.chapterId}, scene={at.scene}, talk={at.talk}");
        }
    }
}
