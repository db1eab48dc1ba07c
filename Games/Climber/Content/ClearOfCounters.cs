namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hides a sign on the cliff while it would lie on the row at the top of the screen or on somebody, or behind the shark.</summary>
public sealed class ClearOfCounters : Component
{
    /// <summary>In units of the canvas, from the upper edge.</summary>
    public const float Row = 165;

    /// <summary>From the lower edge, where the sea has it.</summary>
    private const float Foot = 200;

    private static readonly Vector2 Free = new(1.05f, 1.05f), FreeOfShark = new(1.9f, 3);

    private Shark? shark;
    private global::ClimberEngine? engine;

    public required Label Name { get; init; }

    protected override void OnStarted() => (shark, engine) = (Scenes.Find<Shark>(), Scenes.Find<global::ClimberEngine>());

    protected override void OnLateUpdate()
    {
        var place = Transform.Position;
        float height = Stage.Current.ScreenPoint(place).Y / GameView.ScaleFactor;
        Name.Enabled = height > Foot && height < GameView.Height / GameView.ScaleFactor - Row && !IsBehindShark(place)
            && (engine == null || !Everybody.IsAt(engine, place, Free));
    }

    private bool IsBehindShark(Vector3 place)
    {
        if (shark == null) return false;
        var off = place - shark.Transform.Position;
        return MathF.Abs(off.X) < FreeOfShark.X && MathF.Abs(off.Y) < FreeOfShark.Y;
    }
}
