namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.HamletCraft.UI;
using Quandrel.Runtime;

/// <summary>
/// Looks down at the village. It keeps all of it in the picture as it grows; dragging moves the view, two fingers or the right button
/// turn it and draw it nearer.
/// </summary>
public sealed class VillageView : Component
{
    public const float FieldOfView = 28, FirstHeading = -30;

    /// <summary>From the middle to the edge of what is shown at least.</summary>
    private const float Small = .65f;

    private const float Pitch = 31, Nearest = 9, Closest = .6f, Farthest = 1.7f, MostPan = 5, Ease = 3, Tap = 50, ViewWidth = 1080;

    /// <summary>A finished village is shown from a little more to the left and to the right: degrees a second, and how often.</summary>
    private const float Turntable = 6, Swings = .6f;

    /// <summary>What a house reaches beyond its cell, and what counters and keys leave of the picture.</summary>
    private const float Eaves = .8f, Roof = 1.4f, FreeWidth = .87f, FreeHeight = .8f;

    /// <summary>While a finished village is rewarded it has the room between the title and the prize.</summary>
    private const float RewardedHeight = .49f, BetweenLooks = .1f;

    /// <summary>How far below the middle of the picture the village stands, so that the price over the next block is clear of the task.</summary>
    private const float Lowered = .06f;

    /// <summary>The same below the title of a finished village.</summary>
    private const float BelowTitle = .035f;

    /// <summary>It is back before they have gone: else nothing but water would be where they lay.</summary>
    private const float BackPerSecond = 9;

    /// <summary>The haze begins behind the neighbours and is thick at the upper edge of the picture; in distances of the village.</summary>
    private const float HazeFrom = 1.38f, HazeTo = 2.02f;

    private float _heading = FirstHeading, _distance, _zoom = 1, _doneFor, _nextLook, _lowered = Lowered;
    private Vector3 _middle, _pan;
    private Vector2 _pressedAt;
    private bool _isDragging, _isOwn;

    public required HamletCraftEngine Engine { get; init; }
    public required Mood Air { get; init; }

    /// <summary>How many times as far away we are as from the first piece of land, and what we look at.</summary>
    public float Spread { get; private set; } = 1;

    public Vector3 Middle => _middle;

    /// <summary>From the moment at which the prize comes until it begins to go.</summary>
    public bool IsRewarded { get; private set; }

    protected override void OnStarted()
    {
        Frame(FreeHeight, out _middle, out _distance);
        Spread = _distance / FirstDistance;
    }

    protected override void OnLateUpdate()
    {
        Frame(IsRewarded ? RewardedHeight : FreeHeight, out var middle, out float distance);
        _middle = _middle.Nearing(middle, Ease);
        if (!IsRewarded) Spread = Spread.Nearing(distance / FirstDistance, Ease);
        bool isDone = Engine.LevelProgress.CurrentValue >= 1 && Engine.LevelBlocks.Count > 0;
        float pace = isDone && !IsRewarded ? BackPerSecond : Ease;
        _lowered = _lowered.Nearing(IsRewarded ? BelowTitle : Lowered, pace);
        if (Clock.Time >= _nextLook) (IsRewarded, _nextLook) = (isDone && HasPrize(), Clock.Time + BetweenLooks);
        _distance = _distance.Nearing(distance, pace);
        if (isDone) Present();
        else Steer();
        var turn = Angles3.ToRotation(Pitch, _heading, 0);
        Transform.Rotation = turn;
        Transform.Position = _middle + _pan + Vector3.Transform(new(0, _lowered, -1), turn) * (_distance * _zoom);
        (Air.FogFrom, Air.FogTo) = (_distance * _zoom * HazeFrom, _distance * _zoom * HazeTo);
    }

    private static float FirstDistance => DistanceTo(Small + Eaves, 1, FreeHeight);

    private static bool HasPrize() => Scenes.Find<HamletCraftVictoryUIRoot>() is { IsLeaving: false };

    /// <summary>The middle of what stands, and from how far away all of it is seen.</summary>
    private void Frame(float freeHeight, out Vector3 middle, out float distance)
    {
        Vector3 low = default, high = Vector3.UnitY;
        foreach (var block in Engine.LevelBlocks)
        {
            low = Vector3.Min(low, block.Coordinates);
            high = Vector3.Max(high, block.Coordinates);
        }

        middle = new((low.X + high.X) / 2, high.Y * .42f + HamletScene.Height, (low.Z + high.Z) / 2);
        float radius = Small;       // however the village is turned, it fits
        foreach (var block in Engine.LevelBlocks)
            radius = MathF.Max(radius, Vector2.Distance(new(middle.X, middle.Z), new(block.Coordinates.X, block.Coordinates.Z)));
        distance = DistanceTo(radius + Eaves, high.Y, freeHeight);
    }

    /// <summary>From where all of something so wide and high is seen.</summary>
    private static float DistanceTo(float radius, float height, float freeHeight)
    {
        var (sin, cos) = MathF.SinCos(Pitch * MathF.PI / 180);
        float up = MathF.Tan(FieldOfView * MathF.PI / 360), aside = up * GameView.Width / GameView.Height;
        return MathF.Max(Nearest, MathF.Max(radius / (aside * FreeWidth), (radius * sin + (height + Roof) / 2 * cos) / (up * freeHeight)));
    }

    private void Present()
    {
        _doneFor += Clock.Delta;
        _heading += Turntable * MathF.Cos(_doneFor * Swings) * Clock.Delta;
        (_pan, _zoom) = (_pan.Nearing(default, Ease), _zoom.Nearing(1, Ease));
    }

    private void Steer()
    {
        _heading += Gestures.Twist;
        _zoom = Math.Clamp(_zoom / Gestures.Pinch, Closest, Farthest);
        var finger = Input.Pointer;
        if (finger.IsPressed) (_pressedAt, _isDragging, _isOwn) = (finger.Position, false, !Input.IsOverElement(finger.Position));
        if (!finger.IsHeld || !_isOwn) return;
        _isDragging |= Vector2.Distance(finger.Position, _pressedAt) * ViewWidth > Tap * GameView.Size.X;
        if (!_isDragging || finger.IsPressed) return;
        _pan += PlaceAt(finger.Position - finger.Delta) - PlaceAt(finger.Position);
        if (_pan.Length() > MostPan) _pan *= MostPan / _pan.Length();
    }

    private static Vector3 PlaceAt(Vector2 position)
    {
        var ray = Stage.Current.ScreenRay(position);
        return ray.At(ray.ToHeight(0) ?? 0) with { Y = 0 };
    }
}
