namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Before the first step the eater fills most of the picture's width, however large he is: between the counters and the keys. It draws
/// back a moment after he has grown.
/// </summary>
internal sealed class FirstSight : Component
{
    private const float Distance = 4.8f, Aim = .6f, PerSecond = 2.4f;

    private float size;

    public required Transform Eater { get; init; }

    protected override void OnLateUpdate()
    {
        float goal = Eater.LocalScale.X;
        size = size == 0 ? goal : size.Nearing(goal, PerSecond);
        Transform.Position = Eater.Position + new Vector3(0, Aim * size, 0) - Transform.Forward * (Distance * size);
    }
}
