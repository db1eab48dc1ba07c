/*
 * Scales its object by a sine between .91 and 1.09 times the width it had when created, alike on
 * all axes.
 */
namespace Quandrel.HamletCraft.Content;

using Quandrel.Runtime;

/// <summary>Grows and shrinks to be noticed.</summary>
public sealed class Pulsing : Component
{
    private const float Pace = 5, Much = .09f;

    private float _size;

    protected override void OnCreated() => _size = Transform.LocalScale.X;

    protected override void OnUpdate() => Transform.LocalScale = new(_size * (1 + Much * MathF.Sin(Clock.Time * Pace)));
}
