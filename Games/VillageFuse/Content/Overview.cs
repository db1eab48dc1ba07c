namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Steps back while the island grows, so that it fills the picture and is whole in it. Whoever has chosen a view himself keeps it until more land
/// rises.
/// </summary>
internal sealed class Overview : Component
{
    private const float Nearest = .62f, Farthest = 1.3f, Pace = 1.1f, Shore = .72f, Tall = .7f, Room = .8f, Close = .01f;

    /// <summary>Somebody who stands on the outermost land reaches so far beyond it: heads are large, and near to us.</summary>
    private const float Shoulder = .34f;

    /// <summary>From her middle to where her ring ends, beyond the shore.</summary>
    private const float GuideWide = .35f;

    /// <summary>So many cells stand out of the water before the first lessons are over.</summary>
    private const int FirstLand = 12;

    /// <summary>The boxes float before the island, the town lies behind it, and both want to be seen.</summary>
    private const float BelowMiddle = .6f;

    private int land;
    private float zoom = 1;
    private Vector3 middle;
    private bool isMoving, hasBoxes;

    public required VillageFuseEngine Engine { get; init; }
    public required DraggedView View { get; init; }
    public required Mood Air { get; init; }

    /// <summary>Half of what is seen of the ground in the beginning, upwards.</summary>
    public required float Half { get; init; }

    protected override void OnUpdate()
    {
        int now = Engine.GetUnsunkenGroundAmouunt();
        bool boxes = Engine._containerSlots is [{ Object.IsActive: true }, ..];
        if (now != land || boxes != hasBoxes)
        {
            (land, isMoving, hasBoxes) = (now, true, boxes);
            Frame();
        }

        Air.Scale = View.Zoom;
        if (Gestures.Pinch != 1 || View.IsDragging) isMoving = false;
        if (!isMoving) return;
        View.Zoom = View.Zoom.Nearing(zoom, Pace);
        View.Transform.Position = View.Transform.Position.Nearing(middle, Pace);
        isMoving = MathF.Abs(View.Zoom - zoom) > Close || Vector3.Distance(View.Transform.Position, middle) > Close;
    }

    /// <summary>Finds the middle of what lies above the water, and the distance from which all of it is seen.</summary>
    private void Frame()
    {
        var turn = Angles3.ToRotation(0, BoardScene.Heading, 0);
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var block in Engine.Blocks)
        {
            if (!block.Ground || block.Sunken) continue;
            var place = Vector3.Transform(block.Transform.Position, Quaternion.Conjugate(turn));
            (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
        }

        var guide = Engine._character1;         // while the others are still under water, the picture is about her
        if (guide != null && land <= FirstLand)
        {
            var place = Vector3.Transform(guide.Transform.Position, Quaternion.Conjugate(turn));
            var wide = new Vector3(GuideWide, 0, 0);
            (low, high) = (Vector3.Min(low, place - wide), Vector3.Max(high, place + wide));
        }

        if (hasBoxes)
            foreach (var slot in Engine._containerSlots)
            {
                float aside = Vector3.Transform(slot.Position, Quaternion.Conjugate(turn)).X;
                (low.X, high.X) = (MathF.Min(low.X, aside), MathF.Max(high.X, aside));
            }

        var half = (high - low) / 2 + new Vector3(Shore);
        float aspect = GameView.Size.X / GameView.Size.Y;
        zoom = Math.Clamp(MathF.Max((half.X + Shoulder) / (Half * aspect), half.Z * Tall / (Half * Room)), Nearest, Farthest);
        float below = hasBoxes ? BelowMiddle : 0;
        middle = Vector3.Transform((low + high) / 2 - new Vector3(0, 0, below), turn) with { Y = View.Transform.Position.Y };
    }
}
