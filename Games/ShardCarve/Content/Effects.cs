/*
 * Holds the particle styles of the game and the templates that set them off. Three private styles,
 * for crumbs, flour and stars, are the stock from which the public ones are taken, some with a few
 * values changed. Swell also carries a text, which its Cheering component scales and keeps over
 * the player while the stars stay behind.
 */
namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Crumbs, flour and cheers.</summary>
internal static class Effects
{
    /// <summary>
    /// Static fields are set from top to bottom: the colours have to stand before Bits, and Bits
    /// before Chips, which copies it, or they would still be null.
    /// </summary>
    private static readonly Rgba[] CakeColours = [0xF7C878, 0xFFF7E8, 0xE9AE5C, 0xFF5F8C];

    private static readonly ParticleStyle Bits = new()
    {
        Mesh = Breakfast.Crumb, Size = 1.3f, SizeSpread = .6f, Speed = 3.4f, Spread = 80, Gravity = 9, Life = .7f, Radius = .3f, Spin = 500,
        Colours = CakeColours,
    };

    /// <summary>
    /// Gravity below zero lets the flour rise, where crumbs and stars fall.
    /// </summary>
    private static readonly ParticleStyle Flour = new()
    {
        Mesh = Diner.Puff, Size = .42f, SizeSpread = .5f, Speed = 1.9f, Spread = 88, Gravity = -.6f, Drag = .9f, Life = .7f, Radius = .6f,
        Growth = 1.5f, Glow = .5f,
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Size = .34f, Speed = 4.6f, Spread = 180, Gravity = 5, Drag = .4f, Life = .9f, Radius = .4f, Glow = .5f,
        Colours = [Palette.Yellow, Palette.YellowLight, Palette.White],
    };

    /// <summary>What flies where the blade falls.</summary>
    public static ParticleStyle Chips { get; } = Bits with { Size = 1.6f, Speed = 4.4f, Radius = .45f };

    /// <summary>Out of the mouth with each bite.</summary>
    public static Template Bite { get; } = new(static () =>
        new("Bite") { new Particles { Style = Bits with { Size = .8f }, Burst = 4, IsPassing = true } });

    /// <summary>
    /// Cheering sits on the text and not on the whole, so that it moves and scales the text alone.
    /// </summary>
    public static Template Swell { get; } = new(static () =>
    {
        var cheer = WorldPanel.WithText("Cheer", new Label("Bigger!", Theme.Floating(32, Theme.Treat)));
        (cheer.Require<WorldPanel>().Nearness, cheer.Require<WorldPanel>().SortOrder) = (8, 3);
        cheer.Add(new Cheering());
        return new("Swell")
        {
            new Particles { Style = Stars with { Radius = 1.7f }, Burst = 22, IsPassing = true }, cheer,
        };
    });

    /// <summary>Something has just risen.</summary>
    public static Template Baked { get; } = new(static () => new("Baked") { new Particles { Style = Flour, Burst = 12, IsPassing = true } });

    /// <summary>As large as he is: it stays over his head for a moment, wherever he runs, and is gone.</summary>
    private sealed class Cheering : Component
    {
        /// <summary>
        /// In, Stay and Out add up to .97 seconds. Above is for a player of scale 1.
        /// </summary>
        private const float In = .22f, Stay = .55f, Out = .2f, Above = 2.5f;

        protected override void OnStarted()
        {
            // The size is taken once, at the start; without a player it is 1.
            float size = PlayerController.Exists(out var player) ? player.Transform.LocalScale.X : 1;
            // From nothing, so that the first tween has something to grow from and no full-sized
            // text flashes up.
            Transform.LocalScale = default;
            Tweens.Sequence().Append(Transform.TweenScale(size, In).Ease(Ease.OutBack)).Wait(Stay).Append(Transform.TweenScale(0, Out)).For(this);
        }

        protected override void OnLateUpdate()
        {
            // Read anew each frame, after the updates, so that the text keeps up with him and with
            // his growth: at scale 2 it hangs 5 above him. Without a player it stays where it is.
            if (PlayerController.Exists(out var player))
                Transform.Position = player.Transform.Position + new Vector3(0, Above * player.Transform.LocalScale.X, 0);
        }
    }
}
