namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>The titan stops boasting as soon as he is seen from the side, where his own arm would hide his face.</summary>
internal sealed class FistsUp : Component
{
    public required TitanDashLevelVisuals Level { get; init; }

    protected override void OnUpdate()
    {
        if (!Level.FightCamera.IsLive) return;
        Level.BossAnimator.SetCombatStance();
        Enabled = false;
    }
}
