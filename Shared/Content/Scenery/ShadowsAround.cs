namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Beside a <see cref="Mood"/>: keeps the shadows sharp where somebody is.</summary>
public sealed class ShadowsAround : Component
{
    public required Transform Target { get; init; }

    protected override void OnLateUpdate() => Object.Require<Mood>().ShadowCentre = Target.Position;
}
