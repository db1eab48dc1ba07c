namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;

/// <summary>Foam around something in the water; it stays on the water when that is taken away, and comes back with it.</summary>
internal sealed class Foaming : Component
{
    private const float Covered = .25f, PerSecond = 7;

    private float shown;

    public required Collider Collider { get; init; }

    /// <summary>What it surrounds, if that is long: it lies as this does.</summary>
    public Transform? Along { get; init; }

    protected override void OnCreated() => Transform.LocalScale = default;

    protected override void OnUpdate()
    {
        float wanted = Collider.Enabled && MathF.Abs(Transform.Position.Y) < Covered ? 1 : 0;
        if (shown == wanted) return;
        if (Along is not null) Transform.LocalAngles = Along.LocalAngles;
        shown = wanted > shown ? MathF.Min(1, shown + PerSecond * Clock.Delta) : MathF.Max(0, shown - PerSecond * Clock.Delta);
        Transform.LocalScale = new(shown, 1, shown);
    }
}
