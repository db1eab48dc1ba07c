namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets a key beat like a heart for as long as it wears its mark: until somebody has looked what is new behind it.</summary>
internal sealed class BeatsWhileNew : Component
{
    private const float Pause = 1.6f, Beat = .7f;

    private float next;

    public required SceneObject Mark { get; init; }

    protected override void OnUpdate()
    {
        if (!Mark.ActiveSelf || Clock.Time < next) return;
        next = Clock.Time + Pause;
        Transform.TweenPunchScale(new Vector3(.14f), Beat, 2, .6f);
    }
}
