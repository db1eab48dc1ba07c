namespace Quandrel.TitanDash;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>By this the score walls know the titan, and find the level that it is in.</summary>
public sealed class BossCollider : Component
{
    private Option<TitanDashLevelVisuals> _levelVisuals;

    public Option<TitanDashLevelVisuals> LevelVisuals => _levelVisuals;

    public void SetLevelVisuals(TitanDashLevelVisuals levelVisuals) => _levelVisuals = levelVisuals.ToOption();
}
