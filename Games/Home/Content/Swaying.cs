/*
 * Tilts an item like a damped spring while it is carried, and lets it swing out afterwards. Lifted
 * turns the updates on, and they turn themselves off once it no longer floats and lean and speed
 * have both died down.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>A thing in the hand swings behind it, and comes to rest when it is set down.</summary>
public sealed class Swaying : Component
{
    private const float DegreesPerSpeed = 3.2f, Most = 22, Stiffness = 130, Damping = 13, Stillness = .05f;

    private Vector2 lean, speed;
    private Vector3 before;

    public required GridItemBehaviour Item { get; init; }

    protected override void OnCreated()
    {
        Item.Lifted += () =>
        {
            // Or the way since the last swing would count as one huge step.
            before = Transform.Position;
            Enabled = true;
        };
        Enabled = false;        // hundreds of them stand still
    }

    protected override void OnLateUpdate()
    {
        if (Clock.Delta <= 0) return;
        var way = (Transform.Position - before) / Clock.Delta;
        before = Transform.Position;
        // The limit is reached at 22 / 3.2, about 6.9 units a second.
        var pull = Item.IsFloating ? Vector2.Clamp(new Vector2(way.Z, -way.X) * DegreesPerSpeed, new(-Most), new(Most)) : Vector2.Zero;
        speed += ((pull - lean) * Stiffness - speed * Damping) * Clock.Delta;
        lean += speed * Clock.Delta;
        if (!Item.IsFloating && lean.Length() < Stillness && speed.Length() < Stillness) (lean, speed, Enabled) = (default, default, false);
        // Taken into the parent's frame, so that it leans about the world's axes however the
        // parent is turned.
        var turn = Transform.Parent!.Rotation;
        Transform.LocalRotation = Quaternion.Inverse(turn) * Angles3.ToRotation(lean.X, 0, lean.Y) * turn;
    }
}
