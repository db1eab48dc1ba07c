namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Goes up and down a little, to be noticed.</summary>
public sealed class Bobbing : Component
{
    private const float Height = 0.28f, Speed = 5;

    private Vector3 place;

    protected override void OnCreated() => place = Transform.LocalPosition;

    protected override void OnUpdate() => Transform.LocalPosition = place + new Vector3(0, MathF.Abs(MathF.Sin(Clock.Time * Speed)) * Height, 0);
}
