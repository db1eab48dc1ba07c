namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Keeps an element where the ball is when it falls or rests, as the eyes are there. It carries how soon the ball catches fire and how
/// long it burns, and calls to whoever has to let go.
/// </summary>
public sealed class AroundBall : Component
{
    private const float PerSecond = 34, FadesInFrom = 0.08f, FadesInOver = 0.15f;

    public required Image Filling { get; init; }
    public required Image Running { get; init; }

    /// <summary>Both meters and what they lie on. Taps that heat the ball for a moment only don't show them.</summary>
    public required CanvasGroup Meters { get; init; }

    /// <summary>Stands there while something hard holds the ball.</summary>
    public required Transform Call { get; init; }

    private PileDelveEngine? engine;
    private float called;

    protected override void OnStarted() => engine = Scenes.Find<PileDelveEngine>();

    protected override void OnLateUpdate()
    {
        if (engine == null) return;
        var ball = engine._ball;
        var place = ball._ball.Position with { Y = ball._cameraParent.Position.Y + DelveMeshes.BallRadius };
        var seen = engine._camera.WorldToScreen(place);
        ((RectTransform)Transform).AnchoredPosition = new Vector2(seen.X, seen.Y) / GameView.ScaleFactor;
        Meters.Alpha = Running.Object.ActiveSelf ? 1
            : Filling.Object.ActiveSelf ? Math.Clamp((Filling.FillAmount - FadesInFrom) / FadesInOver, 0, 1) : 0;
        called = called.Nearing(ball.IsCaught ? 1 : 0, PerSecond);
        Call.LocalScale = new(called);
    }
}
