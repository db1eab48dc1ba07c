namespace Quandrel.Shared.WaypointGuide;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using R3;

/// <summary>A marker on the screen that stands where its target is seen, or at the edge towards it.</summary>
public sealed class WaypointGuideCompassUITarget : Component
{
    /// <summary>What the marker saw in one pass.</summary>
    /// <param name="OffsetFromCenter">From where the marker would stand to the middle of the target box.</param>
    public readonly record struct UpdateEventData(OutputCamera WorldCamera, IWaypointGuideTarget Target, Vector2 OffsetFromCenter);

    private const float ScaleSeconds = 0.2f, FadeSeconds = 0.25f, LeastAhead = 0.01f;

    public required CanvasGroup _fadeGroup;
    public required RectTransform _rotatingTransform;

    private RectTransform _rectTransform = null!;

    public event Action<UpdateEventData>? Update;

    public void Setup(
        IWaypointGuideTarget target,
        RectTransform targetMinLocation, RectTransform targetMaxLocation,
        RectTransform fadeMinLocation, RectTransform fadeMaxLocation,
        ICameraController cameraController)
    {
        target.IsActive.Subscribe(isActive =>
        {
            Transform.KillTweens();
            Transform.TweenScale(isActive ? 1 : 0, ScaleSeconds).Ease(Ease.OutBack);
        }).RegisterTo(DestroyToken);
        Run(target, targetMinLocation, targetMaxLocation, fadeMinLocation, fadeMaxLocation, cameraController, DestroyToken).Forget();
    }

    protected override void OnCreated() => _rectTransform = (RectTransform)Transform;

    private async Task Run(
        IWaypointGuideTarget target, RectTransform targetMin, RectTransform targetMax, RectTransform fadeMin, RectTransform fadeMax,
        ICameraController cameraController, CancellationToken ct)
    {
        while (!target.IsDestroyed)
        {
            foreach (var camera in cameraController.EngineCamera)
                if (camera.IsAlive()) Place(camera, target, Box(targetMin, targetMax), Box(fadeMin, fadeMax));
            await Wait.EndOfFrame(ct);      // the cameras have moved by then: markers keep still on a picture that glides
        }

        _fadeGroup.TweenFade(0, FadeSeconds);
    }

    private void Place(OutputCamera camera, IWaypointGuideTarget target, in Rect targetBox, in Rect fadeBox)
    {
        _rectTransform.Position = new(Seen(camera, target.Position), 0);

        var place = new Vector2(_rectTransform.LocalPosition.X, _rectTransform.LocalPosition.Y);
        var offset = targetBox.Centre - place;
        _rotatingTransform.LocalAngles = new(0, 0, MathF.Atan2(offset.X, offset.Y) * -57.29578f + 180);

        _fadeGroup.Alpha = float.Lerp(_fadeGroup.Alpha, fadeBox.Contains(place) ? 0 : 1, Ease.OutQuad.At(Clock.Delta / FadeSeconds));

        if (!targetBox.Contains(place))
            _rectTransform.LocalPosition = new(Math.Clamp(place.X, targetBox.X, targetBox.Right), Math.Clamp(place.Y, targetBox.Y, targetBox.Top), 0);
        Update?.Invoke(new(camera, target, offset));
    }

    /// <summary>Where a camera sees a place, or would see it if it turned that way.</summary>
    public static Vector2 Seen(OutputCamera camera, Vector3 place)
    {
        var seen = camera.WorldToScreen(InFront(camera, CurvedWorld.Current.Bend(place)));
        return new(seen.X, seen.Y);
    }

    /// <summary>What lies behind the camera is mirrored to its front, so that its marker stands on the side to turn to.</summary>
    private static Vector3 InFront(OutputCamera camera, Vector3 point)
    {
        var forward = camera.Transform.Forward;
        float ahead = Vector3.Dot(point - camera.Transform.Position, forward);
        return ahead > 0 ? point : point + forward * MathF.Max(-2 * ahead, LeastAhead);
    }

    private static Rect Box(RectTransform one, RectTransform other)
    {
        Vector3 a = one.LocalPosition, b = other.LocalPosition, low = Vector3.Min(a, b), size = Vector3.Abs(a - b);
        return new(low.X, low.Y, size.X, size.Y);
    }
}
