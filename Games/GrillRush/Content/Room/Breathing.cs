namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Swells and shrinks flat on the floor, to be noticed.</summary>
public sealed class Breathing : Component
{
    private const float Size = 0.72f, Breath = 0.08f, Speed = 5;

    protected override void OnUpdate()
    {
        float wide = Size + Breath * MathF.Sin(Clock.Time * Speed);
        Transform.LocalScale = new(wide, 1, wide);
    }
}
