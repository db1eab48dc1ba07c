namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Lets the guiding arrow lie where nobody stands before it, as it is drawn over everything. It never slides over a face: it goes, and comes up
/// at the next free place.
/// </summary>
internal sealed class OnFreeFloor : Component
{
    private const float PerSecond = 14, Aside = .95f, Above = 2.3f, Below = -.6f, Gone = .05f;

    private static readonly float[] Places = [2.9f, 2.3f, 3.5f, 1.8f];

    private float size, full, at = Places[0];

    protected override void OnStarted() => size = full = Transform.LocalScale.X;

    protected override void OnLateUpdate()
    {
        bool isFree = IsFree(at);
        if (!isFree && size < Gone * full) isFree = FindPlace();
        size = size.Nearing(isFree ? full : 0, PerSecond);
        Transform.LocalScale = new(size);
        Transform.LocalPosition = new(0, 0, at);
    }

    private bool FindPlace()
    {
        foreach (float place in Places)
        {
            if (!IsFree(place)) continue;
            at = place;
            return true;
        }

        return false;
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
