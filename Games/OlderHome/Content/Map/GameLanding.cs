namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// A game's place on the tree: planks, a lantern, and the toy that stands for it, which turns to show itself and hops when it is chosen.
/// </summary>
internal sealed class GameLanding : Component
{
    private const float ToySize = .92f, ToyWidth = 1.5f, ToyDepth = 1.4f, TallestToy = 1.9f, Headroom = .5f, Glow = .26f, Closeness = 10;
    private const float Turn = 22, Period = 6, RiseSeconds = .45f, LanternLight = .5f, HopHeight = .3f, HopSeconds = .45f, Asleep = .72f;

    /// <summary>Before the trunk a toy stands near the rim, or its back would be in the bark.</summary>
    private const float Forward = .2f;

    /// <summary>How much of the picture's top belongs to counters, and how near to its sides the middle of a toy may be.</summary>
    private const float Counters = 140, Edge = .05f, GoneSeconds = .2f;

    private static readonly Vector3 Middle = new(0, .75f, 0);

    private static readonly Rgba[] Mats = [Palette.Blue, Palette.Pink, Palette.Mint, Palette.Orange, Palette.Violet, Palette.Red];

    private Transform stand = null!;
    private MeshRenderer halo = null!;
    private float heading;

    public required ArcadeGame Game { get; init; }

    /// <summary>On the way from the rim of the landing to whoever looks at the map: the camera flies here, and the game's name hangs here.</summary>
    public required Transform Icon { get; init; }

    /// <param name="eye">Where the map is seen from.</param>
    public static GameLanding Build(ArcadeGame game, int number, int count, Vector3 eye)
    {
        var place = Landings.Place(number, count);
        float side = place.X < 0 ? -1 : 1;
        bool isBeforeTrunk = place.X == 0;
        var rim = new Vector3(0, -.14f, -Landings.Radius);
        var icon = new SceneObject("Icon", rim + Vector3.Normalize(eye - place - rim) * Closeness);
        var halo = TreeLook.Halo(new(side * .82f, -.40f, -.5f), .62f, 0);
        var stand = new SceneObject("Stand", position: new(0, .05f, isBeforeTrunk ? -Forward : 0));
        var landing = new GameLanding
        {
            Game = game, Icon = icon.Transform, stand = stand.Transform, halo = halo.Require<MeshRenderer>(), heading = place.X * 5,
        };
        var bough = new SceneObject("Bough") { (isBeforeTrunk ? HomeTree.Bracket : HomeTree.Bough).Airy() };
        if (place.X < 0) bough.Transform.LocalScale = new(-1, 1, 1);
        _ = new SceneObject(game.Name, place)
        {
            landing, HomeTree.Deck.Airy(Mats[number % Mats.Length]), new ContactShade { Radius = .62f, Floor = place.Y + .05f },
            bough, stand, icon, halo,
            new SceneObject("Lantern", new Vector3(side * .82f, -.08f, -.42f)) { HomeTree.Lantern.Airy() },
        };
        landing.SetToy(MathF.Min(TallestToy, Landings.Pitch(count) - Headroom));
        return landing;
    }

    public void Darken()
    {
        stand.KillTweens();
        (stand.LocalScale, halo.Opacity) = (new(Asleep), 0);
    }

    /// <summary>The lantern goes on, and the toy wakes up.</summary>
    public void Light()
    {
        stand.TweenScale(1, RiseSeconds).Ease(Ease.OutBack);
        halo.TweenFade(LanternLight, RiseSeconds);
    }

    /// <summary>Seen from the garden: where counters or the edge of the picture would cut its face, it shrinks away.</summary>
    public void KeepWhole()
    {
        var middle = Stage.Current.CurvedScreenPoint(Transform.Position + Middle);
        float room = GameView.Width * Edge - GameView.Beside;
        bool isWhole = middle.Y < GameView.Height - Counters * GameView.ScaleFactor && middle.X > room && middle.X < GameView.Width - room;
        float size = stand.LocalScale.X, step = Clock.Delta / GoneSeconds;
        stand.LocalScale = new(isWhole ? MathF.Min(size + step, 1) : MathF.Max(size - step, 0));
    }

    /// <summary>It is chosen, or would like to be.</summary>
    public void Hop()
    {
        stand.CompleteTweens();
        stand.TweenLocalJump(stand.LocalPosition, HopHeight, HopSeconds, 2);
    }

    protected override void OnUpdate() =>
        stand.LocalAngles = new(0, heading + MathF.Sin(Clock.Time * MathF.Tau / Period + Transform.Position.Y) * Turn, 0);

    /// <summary>It shines a little by itself, or the night would make it grey.</summary>
    private void SetToy(float height)
    {
        var holder = new SceneObject("Toy", scale: ToySize);
        var parts = Game.Toy.Create(holder).GetAllInChildren<MeshRenderer>(includeInactive: true);
        foreach (var part in parts)
        {
            part.Material.Glow = MathF.Max(part.Material.Glow, Glow);
            if (part.Pass == DrawPass.Solid) part.Pass = DrawPass.Airy;
        }

        holder.Add(new FittedToy { Room = new(ToyWidth, height, ToyDepth), Parts = parts });
        stand.Object.Add(holder);
    }
}
