namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A load that leans back the more, the higher it is and the faster one runs; the player hears each brick.</summary>
public sealed class LoadFeel : Component
{
    private const float Stiff = 95, Damping = 8, LeanPerSpeed = .45f, Most = 24;

    private SoundSource? source;
    private Vector3 place;
    private float lean, swing;
    private int count, built;

    public required BrickDerbyCharacter Racer { get; init; }
    public required Transform Load { get; init; }

    protected override void OnStarted()
    {
        place = Transform.Position;
        if (!Racer.IsNPC) Object.Add(source = new());
    }

    protected override void OnLateUpdate()
    {
        float delta = MathF.Max(Clock.Delta, .001f), speed = MathF.Min((Transform.Position - place).Length() / delta, 6);
        place = Transform.Position;
        int now = Racer.Blocks.Count;
        float goal = MathF.Min(speed * LeanPerSpeed * (1 + now), Most);
        swing += ((goal - lean) * Stiff - swing * Damping) * delta;
        lean += swing * delta;
        Load.LocalAngles = new(-lean, 0, 0);
        if (source != null && now != count) Sound(now);
        count = now;
    }

    private void Sound(int now)
    {
        built = now < count ? built + 1 : 0;
        source!.TuneTo(now < count ? built : now);
        source.Play(now < count ? SoundBook.Hammer : SoundBook.Pop);
    }
}
