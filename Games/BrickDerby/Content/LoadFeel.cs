namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A load on somebody's back that leans the more, the higher it is and the faster he runs; the player hears each brick. It is seen beside him,
/// whichever way he goes: straight behind him his head would hide how much he has. The first ones he balances on his helmet.
/// </summary>
public sealed class LoadFeel : Component
{
    private const float Stiff = 95, Damping = 8, LeanPerSpeed = .45f, Least = 7, Most = 24;

    /// <summary>From his middle to that of the bricks, how high the lowest lies, and how much of that way is seen from the side.</summary>
    private const float Back = .60f, Low = .36f, Beside = .94f, PerSecond = 10;

    /// <summary>So many, as long as there is no stair to climb.</summary>
    private const int OnHelmet = 2;

    private SoundSource? source;
    private Vector3 place;
    private float lean, swing, side = 1;
    private int count, built;
    private float lifted = 1;

    public required BrickDerbyCharacter Racer { get; init; }
    public required Transform Load { get; init; }

    /// <summary>As he is drawn.</summary>
    public required Transform Figure { get; init; }
    public required float Tall { get; init; }

    protected override void OnStarted()
    {
        place = Transform.Position;
        count = Racer.Blocks.Count;
        if (!Racer.IsNPC) Object.Add(source = new());
    }

    protected override void OnLateUpdate()
    {
        float delta = MathF.Max(Clock.Delta, .001f), speed = MathF.Min((Transform.Position - place).Length() / delta, 6);
        place = Transform.Position;
        int now = Racer.Blocks.Count;
        float goal = Math.Clamp(speed * LeanPerSpeed * (1 + now), Least, Most);
        swing += ((goal - lean) * Stiff - swing * Damping) * delta;
        lean += swing * delta;
        lifted = lifted.Nearing(Balances(Racer) ? 1 : 0, PerSecond);
        Hang();
        if (source != null && now != count) Sound(now);
        count = now;
    }

    public static bool Balances(BrickDerbyCharacter racer) => racer.Blocks.Count <= OnHelmet && racer.Transform.Position.Y < Moon.Rise / 2;

    private void Hang()
    {
        var eye = Stage.Current.Camera;
        var deep = Vector3.Normalize(eye.Forward with { Y = 0 });
        side = side.Nearing(Vector3.Dot(Figure.Forward, eye.Right) > 0 ? -1 : 1, PerSecond);
        float aside = side * Beside;
        var way = eye.Right * aside + deep * MathF.Sqrt(1 - aside * aside);
        var beside = Load.Parent!.ToLocalDirection(way * Back * Tall) + new Vector3(0, Low * Tall, 0);
        Load.LocalPosition = Vector3.Lerp(beside, new(0, Racers.Crown * Tall - Racers.Offset, 0), lifted);
        Load.Rotation = Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitY, way), float.DegreesToRadians(lean)) * Figure.Rotation;
    }

    private void Sound(int now)
    {
        built = now < count ? built + 1 : 0;
        source!.TuneTo(now < count ? built : now);
        source.Play(now < count ? SoundBook.Hammer : SoundBook.Pop);
    }
}
