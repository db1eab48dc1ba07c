namespace Quandrel.BlasterRally;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever stands here fires at what stands here.</summary>
public sealed class ShootZone : Component
{
    public int IdIndex;

    /// <summary>Those still alive, in the order in which the player fires at them.</summary>
    public List<BreakableTarget> Targets = [];
    public Transform? _startPoint;
    public required Rgba _characterColor, _deadCharacterColor;

    public bool IsAlive => Targets.Count > 0;

    public Vector3 GetStartPoint() => (_startPoint ?? Transform).Position;

    protected override void OnStarted()
    {
        var from = PlayerController.Exists(out var player) ? player.Transform.Position : Vector3.Zero;
        Targets = [.. Object.GetAllInChildren<BreakableTarget>().OrderBy(target => Vector3.DistanceSquared(target.Transform.Position, from))];
        foreach (var target in Targets) target.SetUp(this, _characterColor, _deadCharacterColor);
    }
}
