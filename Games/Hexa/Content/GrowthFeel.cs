/*
 * Plays the rise of new land whenever the grid reports a filled cell. Rise sinks the ground,
 * tweens it back up and sends water, foam and sound along; when the tween ends, Arrive shakes the
 * view and the neighbours and greets rare land. The cell's ground must be in place before Filled
 * is raised, as both steps use it unchecked.
 */
namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>New land breaks out of the sea: water runs off it, foam flies, and all the land around it feels the blow.</summary>
public sealed class GrowthFeel : Component
{
    private const float Depth = 2.6f, RiseSeconds = .75f, RunOffSeconds = 1.1f;

    private static readonly ParticleStyle Spray = new()
    {
        Mesh = Play.PlainBall, Size = .13f, SizeSpread = .6f, Speed = 3.6f, Spread = 42, Gravity = 13, Life = .6f, Radius = 1.1f, Glow = .5f,
        Colours = [Palette.White, 0xD8FBF4],
    };

    public required GridManager Grid { get; init; }
    public required SoundSource Source { get; init; }
    public required ImpulseSource Jolt { get; init; }

    protected override void OnStarted() => Grid.Filled += Rise;

    private void Rise(Cell cell)
    {
        var land = cell.ground!.Transform;
        // Must be read before the land is sunk, since the tween returns to it.
        float rest = land.LocalPosition.Y;
        // Until the land is back above CellFeel's limit of -.25, the shore still holds the player
        // off.
        land.LocalPosition -= new Vector3(0, Depth, 0);
        land.TweenLocalMoveY(rest, RiseSeconds).Ease(Ease.OutBack).OnComplete(() => Arrive(cell));
        var water = Basalt.RunOff.Airy();
        var runOff = new SceneObject("Run Off", new Vector3(0, -IslandScene.Sea, 0), angles: default, scale: IslandScene.Size) { water };
        // As a child of the land the water rises with it, while the foam goes into the scene and
        // stays at sea level.
        land.Object.Add(runOff);
        runOff.Transform.TweenScaleY(0, RunOffSeconds).Delay(.35f).Ease(Ease.InQuad).OnComplete(runOff.Destroy);
        var foam = new SceneObject("Foam", land.Parent!.Position with { Y = IslandScene.Sea }, angles: default, scale: IslandScene.Size * .9f)
        {
            Basalt.Splash.Airy(), new Particles { Style = Spray, Burst = 22 },
        };
        Object.Scene!.Add(foam);
        foam.Transform.TweenScale(new Vector3(1.3f, .01f, 1.3f) * IslandScene.Size, RunOffSeconds).Ease(Ease.OutQuad).OnComplete(foam.Destroy);
        Source.Play(SoundBook.Splash);
        Source.Play(SoundBook.Appear, .8f);
    }

    private void Arrive(Cell cell)
    {
        Grid.PlayNeighborTween(cell);
        Jolt.Shake();
        Source.Play(SoundBook.Land);
        Source.Play(SoundBook.Success, .6f);
        // Common land ends here; the welcome and the victory sound are for rare land.
        if (!RareLand.IsAt(cell.coordinates)) return;
        RareLand.Welcome.Create(cell.ground!.Transform.Position with { Y = 1 }, Quaternion.Identity);
        Source.Play(SoundBook.Victory, .5f);
    }
}
