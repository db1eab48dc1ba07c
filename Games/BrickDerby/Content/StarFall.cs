namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A brick that is still on its way down from the stars. A ring tells where it will lie.</summary>
public sealed class StarFall : Component
{
    private const float Height = 15, Seconds = .9f, Notice = 1.4f, RingSize = .9f, Turns = 2, Wave = 1.5f, WaveSeconds = .28f;

    /// <summary>Streaks of light above a brick that falls, or it would seem to float.</summary>
    private static readonly MeshRecipe Tail = new("Falling Brick Tail", 250, static () =>
    {
        var streaks = new Shape();
        foreach (var (aside, from, to) in ((float, float, float)[])[(-.26f, .18f, .85f), (0, .3f, 1.5f), (.26f, .12f, 1.05f)])
            streaks.Add(Kit.Lathe([(0, from, 0), (.03f, from + .05f, .02f), (0, to, 0)], 8).At(aside, 0, 0));
        return streaks.Paint(0xFFFBE6).Glow(1);
    });

    private readonly SoundSource source = new() { Volume = .5f };

    /// <summary>Seconds after the start at which it lies there.</summary>
    public required float At { get; init; }
    public required Rgba Colour { get; init; }

    /// <summary>In the air it has no shadow, which would lie on faces like a stain.</summary>
    public required MeshRenderer Shown { get; init; }

    protected override void OnStarted()
    {
        Object.Add(source);
        Fall(DestroyToken).Forget();
    }

    private async Task Fall(CancellationToken ct)
    {
        Shown.CastsShadow = false;
        var tail = new SceneObject("Tail", new Vector3(0, Moon.BrickHigh, 0)) { Tail.Airy() };
        Shown.Object.Add(tail);
        var goal = Transform.Position;
        Transform.Position = goal + new Vector3(0, Height, 0);      // far from everybody who looks for the nearest one
        await Wait.Seconds(At - Notice, ct);
        var ring = new SceneObject("Ring", goal + new Vector3(0, .06f, 0), default, 0) { Play.Ring.Airy(Colour) };
        Object.Scene!.Add(ring);
        ring.Transform.TweenScale(RingSize, Notice - Seconds).Ease(Ease.OutBack);
        await Wait.Seconds(Notice - Seconds, ct);
        Transform.TweenTurn(new(0, 360 * Turns, 0), Seconds);
        Transform.TweenMove(goal, Seconds).Ease(Ease.InQuad).OnComplete(() =>
        {
            Shown.CastsShadow = true;
            tail.Destroy();
            ring.Transform.TweenScale(new Vector3(Wave, 0, Wave), WaveSeconds).Ease(Ease.OutQuad).OnComplete(ring.Destroy);
            source.Play(SoundBook.Land);
        });
    }
}
