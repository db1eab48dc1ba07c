namespace Quandrel.Slicing;

using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Slicing;

/// <summary>The finger cuts: as soon as it has been drawn through the food and out of it, or is lifted inside.</summary>
public sealed class Knife : Component
{
    /// <summary>Between two frames a quick finger goes far: so many places on its way are looked at.</summary>
    private const int Looks = 12;

    /// <summary>Shorter strokes are none, in shares of the view's width.</summary>
    private const float Shortest = .07f;

    /// <summary>So many slices are enough for one meal, however thin they are.</summary>
    private const int MostSlices = 60;

    private Vector2 last;
    private Vector2? entry;
    private Sliceable? target;

    public required SliceManager Food { get; init; }

    public bool IsDrawn { get; private set; }

    /// <summary>A stroke went through the food, from one pixel to another.</summary>
    public event Action<Vector2, Vector2>? Cut;

    /// <summary>A stroke did nothing: what is left is too small.</summary>
    public event Action? Slipped;

    protected override void OnUpdate()
    {
        var finger = Input.Pointer;
        if (finger.IsPressed && !Input.IsOverElement(finger.Position)) (IsDrawn, last, entry) = (true, finger.Position, null);
        IsDrawn &= !Food.IsEating;
        if (!IsDrawn) return;
        for (int i = 1; i <= Looks; i++)
            Go(Vector2.Lerp(last, finger.Position, i / (float)Looks), Vector2.Lerp(last, finger.Position, (i - 1f) / Looks));
        last = finger.Position;
        if (finger.IsHeld) return;
        if (entry is { } start) Draw(start, last);
        (IsDrawn, entry) = (false, null);
    }

    private void Go(Vector2 at, Vector2 before)
    {
        if (Find(at, out var found)) (entry, target) = (entry ?? before, found);
        else if (entry is { } start)
        {
            entry = null;
            Draw(start, at);
        }
    }

    /// <summary>What stands there and can be cut.</summary>
    private bool Find(Vector2 pixel, [NotNullWhen(true)] out Sliceable? found)
    {
        var ray = Stage.Current.ScreenRay(pixel);
        found = null;
        return Physics.Raycast(ray.Origin, ray.Direction, out var hit, layers: Food._sliceMask) && hit.Object.TryGet(out found);
    }

    private void Draw(Vector2 from, Vector2 to)
    {
        if (target == null || Vector2.Distance(from, to) < Shortest * GameView.Width) return;
        target.Transform.CompleteTweens();      // or its parts would stay squeezed
        Ray one = Stage.Current.ScreenRay(from), other = Stage.Current.ScreenRay(to);
        if (Food.EatablePieces.Count < MostSlices && target.Cut(Blade.Through(one.Origin, Vector3.Cross(one.Direction, other.Direction))))
            Cut?.Invoke(from, to);
        else Slipped?.Invoke();
    }
}
