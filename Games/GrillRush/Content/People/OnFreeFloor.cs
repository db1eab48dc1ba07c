namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Lets the guiding arrow lie where nobody stands before it, as it is drawn over everything; without such a place it waits.</summary>
internal sealed class OnFreeFloor : Component
{
    private const float PerSecond = 9, Aside = .75f, Above = 2.3f, Below = -.45f;

    private static readonly float[] Places = [2.9f, 2.3f, 3.5f, 1.8f];

    private float size, full, at = Places[0];

    protected override void OnStarted() => size = full = Transform.LocalScale.X;

    protected override void OnLateUpdate()
    {
        float free = Array.Find(Places, IsFree);
        if (free > 0) at = free;
        size = size.Nearing(free > 0 ? full : 0, PerSecond);
        Transform.LocalScale = new(size);
        Transform.LocalPosition = new(0, 0, Transform.LocalPosition.Z.Nearing(at, PerSecond));
    }

    private bool IsFree(float ahead)
    {
        var place = Transform.Parent!.ToWorld(new(0, 0, ahead));
        var (right, deep) = GivesView.Picture;
        foreach (var somebody in GivesView.Everybody)
        {
            var way = place - somebody.Transform.Position;
            if (MathF.Abs(Vector3.Dot(way, right)) < Aside && Vector3.Dot(way, deep) is > Below and < Above) return false;
        }

        return true;
    }
}
