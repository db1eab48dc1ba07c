namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A brick that is still on its way down from the stars. A ring tells where it will lie.</summary>
public sealed class StarFall : Component
{
    private const float Height = 15, Seconds = .9f, Notice = 1.4f, RingSize = .9f, Turns = 2;

    private static readonly Template Dust = new(static () => new("Moon Dust")
    {
        new Particles
        {
            Burst = 9, IsPassing = true,
            Style = new()
            {
                Mesh = Diner.Puff, Size = .2f, SizeSpread = .4f, Speed = 1.6f, Spread = 85, Gravity = .4f, Drag = .8f, Life = .7f, Radius = .2f,
                Growth = 1.8f, Colours = [Palette.White, 0xDCD8F2],
            },
        },
    });

    private readonly SoundSource source = new() { Volume = .5f };

    /// <summary>Seconds after the start at which it lies there.</summary>
    public required float At { get; init; }
    public required Rgba Colour { get; init; }

    protected override void OnStarted()
    {
        Object.Add(source);
        Fall(DestroyToken).Forget();
    }

    private async Task Fall(CancellationToken ct)
    {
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
            ring.Destroy();
            Dust.Create(goal, Quaternion.Identity);
            source.Play(SoundBook.Land);
        });
    }
}
