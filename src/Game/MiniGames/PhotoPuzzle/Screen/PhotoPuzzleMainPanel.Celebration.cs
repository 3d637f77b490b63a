/*
 * Plays what follows a completed photo. Celebrate raises Mask and runs Celebration, which waits in
 * turn for the uncovering, the reward popup, a look at the photo and the slide to the album.
 * EndCelebration cuts this short but still shows rewards not yet seen. Both go through ShowUnseen,
 * which empties unseen and sets popupOpen for the waiting loops.
 */
namespace LumoGame;

// From a photo's last piece to the next photo or the grand prize. The record is ahead of all this.
public sealed partial class PhotoPuzzleMainPanel
{
    private const float AdmireTime = 5;

    /// <summary>Granted, but not yet seen in a popup.</summary>
    private List<RewardItem> unseen = [];

    private Action? OnBackAnimAction;
    private bool popupOpen;

    /// <summary>Takes over when a photo's last cell is paid for; <paramref name="uncovering"/> shows that.</summary>
    public void Celebrate(PhotoPuzzleCollectingPhoto photo, Tween uncovering)
    {
        Mask.Active = true;
        unseen = [.. photo.RewardItems];
        Run(Celebration(photo.PhotoID, uncovering));
    }

    private IEnumerator<Wait> Celebration(int photoID, Tween uncovering)
    {
        yield return uncovering;
        yield return _singlePanel.Develop();
        ShowUnseen();
        while (popupOpen) yield return Wait.Frame;

        var asked = false;
        Mask.Active = false;
        Anim_ButtonFinger.Active = true;
        // With Mask down, invoking this action ends the wait before AdmireTime runs out.
        OnBackAnimAction = () => asked = true;
        var until = Node.App.Clock.RealNow + AdmireTime;
        while (!asked && Node.App.Clock.RealNow < until) yield return Wait.Frame;

        Mask.Active = true;
        Anim_ButtonFinger.Active = false;
        OnBackAnimAction = null;
        // The record already has the next photo as current, so its lock is kept for
        // UnlockNextPhoto to break.
        _allPanel.RefreshUI(keepNextLocked: true);
        yield return Slide(toAlbum: true);
        yield return _allPanel.UnlockNextPhoto();
        yield return _allPanel.GetRewardSequence(photoID);
        if (Puzzle.Data.ThisTurnIsFullCollect)
        {
            yield return _allPanel.RattleGift();
            ShowUnseen(Puzzle.TakeGrandPrize());
            while (popupOpen) yield return Wait.Frame;
            _allPanel.VFX_FullPhotoPuzzle.Active = true;
            _allPanel.Txt_Title.TextKey = TextComplete;
        }
        Mask.Active = false;
    }

    private void EndCelebration()
    {
        StopRoutines();
        OnBackAnimAction = null;
        // Returns an empty list if Celebration has taken the prize already, so it is not paid
        // twice.
        ShowUnseen(Puzzle.TakeGrandPrize());
    }

    private void ShowUnseen(List<RewardItem>? more = null)
    {
        var rewards = unseen.Concat(more ?? []).Summed();
        unseen = [];
        // Stays false when there is nothing to show or no popup opens; otherwise the loops would
        // wait for a closing that never comes.
        popupOpen = rewards.Count > 0
            && UIManager.PopRewards("", "", rewards, () => popupOpen = false, skipClaimReward: true) is not null;
    }
}
