namespace MatchGame.Common
{
    /// <summary>A tool that is used on one piece.</summary>
    public abstract class CandyBooster
    {
        public abstract void Resolve(MatchGameScene scene, Tile tile);
    }

    /// <summary>What has put a tool into the player's hand.</summary>
    public interface IBuyBoosterButton
    {
        BoosterType GetCandyBoosterType();
    }
}

namespace MatchGame.Scenes
{
    public sealed partial class MatchGameScene
    {
        public IBuyBoosterButton? currentBoosterButton { get; set; }

        public void DisableBoosterMode() => SetFlag(Flag.OnBoosterMode, false);

        /// <summary>A tap uses the tool in hand, or puts it away when it can't serve there. A lesson keeps it in hand.</summary>
        private void HandleBoosterInput(IBuyBoosterButton button)
        {
            if (!Node.App.Input.PointerPressed || GetFlags(Flag.FlyShoe | Flag.FlyMusicalNote | Flag.FlyPlushToy)) return;
            var type = button.GetCandyBoosterType();
            var mixes = type == BoosterType.ColorBomb;
            var hit = GetRaycastTile();
            if (!hit.Alive() || hit is Collectable or Block { destructable: false } || (mixes && hit is Block))
            {
                if (!GetFlag(Flag.OnCandyGuide)) DisableBoosterMode();
                return;
            }
            var (x, y) = hit.pos;
            if (IsEmpty(x, y) || (mixes && IsCoveredTile(x, y)) || !GuideAllows(IndexOf(x, y))) return;
            if (GetTile(x, y) is { } target && !(mixes && IsSpecialCandy(target)) && BoosterAim.ToolFor(type) is { } tool) UseTool(tool, target, button);
            DisableBoosterMode();
        }

        private void UseTool(CandyBooster tool, Tile target, IBuyBoosterButton button)
        {
            BeginLevelNpcOperation();
            tool.Resolve(this, target);
            operaType = OperationType.Booster;
            if (button.GetCandyBoosterType() <= BoosterType.MagicWand) BoosterAim.ConsumeBooster(button);
            AdvanceGuide();
        }
    }
}
