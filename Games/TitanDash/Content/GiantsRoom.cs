namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>Whoever has grown beyond the usual gets more room in the picture of the fight: his kick reaches far, and so does his cap.</summary>
internal sealed class GiantsRoom : Component
{
    private const float Usual = 2, PerSize = .17f;

    private float margin;
    private TitanDashCharacterVisuals? runner;

    public required TargetGroup Fighters { get; init; }

    protected override void OnStarted() => (margin, runner) = (Fighters.Margin, Scenes.Find<TitanDashCharacterVisuals>());

    protected override void OnUpdate()
    {
        if (runner != null) Fighters.Margin = margin + MathF.Max(0, runner.Transform.LocalScale.X - Usual) * PerSize;
    }
}
