namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>A titan who has thrown the runner over laughs at him as long as its screen is there.</summary>
internal sealed class LaughedAt : Component
{
    protected override void OnEnabled() => Laugh(true);

    protected override void OnDisabled() => Laugh(false);

    private static void Laugh(bool isOn)
    {
        if (Scenes.Find<TitanDashLevelVisuals>() is { } level) level.BossAnimator._animator.Set(FighterClips.Laughs, isOn);
    }
}
