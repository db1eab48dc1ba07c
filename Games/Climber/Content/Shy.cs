namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Ducks into the ice as long as somebody climbs past the door, or the counters of the screen are before it.</summary>
internal sealed class Shy : Component
{
    private const float Pace = 9, Tall = .8f;

    private static readonly Vector2 Near = new(1.15f, 1.45f);

    private float size, shown = 1;
    private global::ClimberEngine? engine;

    private bool IsPassed => engine != null && Everybody.IsAt(engine, Transform.Position, Near);

    private bool IsBehindCounters =>
        Stage.Current.ScreenPoint(Transform.Position + Tall * Vector3.UnitY).Y > GameView.Height - ClearOfCounters.Row * GameView.ScaleFactor;

    protected override void OnStarted() => (size, engine) = (Transform.LocalScale.X, Scenes.Find<global::ClimberEngine>());

    protected override void OnUpdate()
    {
        shown = shown.Nearing(IsPassed || IsBehindCounters ? 0 : 1, Pace);
        Transform.LocalScale = new(size * shown);
    }
}
