namespace Tools;

/// <summary>Out of moves, she pays for more every other time, as long as diamonds are left for the next time.</summary>
internal sealed class ContinueHand(Finger finger, Random chance) : IHand
{
    private const float Moment = .5f;

    private int asked;

    public float? Act()
    {
        if (!UIManager.TryGetUIForm(UIFormType.MatchGameAddStepDialog, out MatchGameAddStepDialog? offer)
            || offer.UIForm!.SerialId == asked || !Finger.Reaches(offer.playOnButton.Node))
            return null;
        asked = offer.UIForm.SerialId;
        if (chance.Next(2) == 0 || !ProxyManager.userProxy.HasDiamonds(2 * FirstPrice)) return null;
        finger.Tap(offer.playOnButton.Node);
        return Moment;
    }

    private static int FirstPrice => GameEntry.DataTable.Rows<DRContinuePrice>().First().DiamondCount;
}
