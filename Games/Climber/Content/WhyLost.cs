namespace Quandrel.Climbing;

using Quandrel.Runtime;

/// <summary>Says to whoever has fallen what his hand met, so that he knows better next time.</summary>
public sealed class WhyLost : Component
{
    public const string Crack = "Cracked ice breaks!", Air = "No ice there!", Water = "Climb faster!";

    public required Label Text { get; init; }

    protected override void OnEnabled()
    {
        var climber = Scenes.Find<global::ClimberEngine>()?.Player;
        if (climber == null || !climber.Dead) return;
        global::Climber.Feel(climber._pivotPoint.Position, out var wall);
        Text.Text = wall == null ? Air : wall.Climbable ? Water : Crack;
    }
}
