namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who races: the player in yellow, and two who need no help.</summary>
public static class Racers
{
    public static readonly Rgba[] Colours = [Palette.Yellow, 0xFF6FA6, 0x38A8FF];

    public static readonly string[] Names = ["Yellow", "Pink", "Blue"];

    private static readonly MeshRecipe[] Mouths = [Faces.Gasp, Faces.Tongue, Faces.Gasp];

    /// <summary>How high its middle is.</summary>
    public const float Head = Tall * HeadHigh;

    /// <summary>Beside rockets they would look lost; and the player is the hero.</summary>
    private const float Tall = 1.28f, RivalTall = 1.12f, HeadHigh = Figure.Hip + Figure.Neck + Figure.HeadMiddle;

    /// <summary>From brick to brick on a back.</summary>
    public const float Offset = Moon.BrickHigh + .02f;

    private const float HelmetWide = 122, PlayerSpeed = 4.2f, RivalSpeed = .85f, Slower = .07f;

    /// <summary>Of a rival's feet: on the moon one runs in long, slow strides.</summary>
    private const float Stride = .6f;

    /// <summary>Where the top of a helmet is, for who is 1 tall.</summary>
    public const float Crown = HeadHigh + HelmetWide / 2 / WorldPanel.UnitsPerMetre;

    /// <summary>By how much the head of somebody who sits is lower, and where the top of his helmet is then.</summary>
    public const float SitsLower = Tall * (Figure.Hip - .055f), SeatedCrown = Crown * Tall - SitsLower;

    public static IEnumerable<SceneObject> Player(Vector3 place, out SceneObject player)
    {
        var look = OlderPlayer.Look();
        look.GetInChildren<GlancesBack>()!.Enabled = false;
        look.GetInChildren<GreetsUs>()!.Enabled = false;
        look.Find("Figure")!.Transform.LocalScale = new(Tall);
        player = OlderPlayer.Build(place, look.Require<CharacterVisuals>());
        player.Require<PlayerController>().moveSpeed = PlayerSpeed;
        player.Require<CapsuleCollider>().Meets = ~Layers.Mask(Layers.Blocks);
        Equip(player, id: 0, Tall, look.Find("Figure")!);
        return [look, player];
    }

    public static SceneObject Rival(int id, Vector3 place)
    {
        var figure = Figure.Create(Outfit.Guest(id == 1 ? 0 : 2) with { Shirt = Colours[id] });
        var animator = FigureMoves.Animator();
        animator.Set("running", true);
        animator.Set("Pace", Stride);
        figure.Add(animator);
        var rival = new SceneObject($"Rival {id}", place) { figure, new WalkAgent { Speed = RivalSpeed - id * Slower } };
        var racer = Equip(rival, id, RivalTall, figure);
        (racer._animator, racer._agent) = (animator, rival.Require<WalkAgent>());
        figure.Transform.LocalScale = new(RivalTall);
        return rival;
    }

    private static BrickDerbyCharacter Equip(SceneObject body, int id, float tall, SceneObject figure)
    {
        bool isRival = id > 0;
        var load = new SceneObject("Stack");
        var racer = new BrickDerbyCharacter
        {
            _blockSlot = load.Transform, _blockStackOffset = Offset, _isNPC = isRival, _activateNPCOnStart = isRival, _idIndex = id,
        };
        var helmet = WorldPanel.With("Helmet", new GlassFace(), new(HelmetWide * tall, HelmetWide * tall),
            new(0, HeadHigh * tall + .03f, 0));
        helmet.Require<WorldPanel>().Nearness = .8f;
        body.Add(racer);
        body.Add(new SceneObject("Load") { load });
        body.Add(helmet);
        body.Add(new SceneObject("Shade") { new ContactShade { Radius = .42f } });
        body.Add(new SceneObject("Reach", layer: Layers.Player)
        {
            new RacerReach { Racer = racer },
            new BoxCollider { IsTrigger = true, Size = new(.7f, .3f, .7f), Centre = new(0, .17f, 0), Meets = Layers.Mask(Layers.Blocks) },
        });
        var efforts = new Efforts { Racer = racer, Figure = figure, Mouth = Mouths[id] };
        body.Add(efforts);
        figure.Add(new ShowsItsFace { Efforts = efforts });
        body.Add(new LoadFeel { Racer = racer, Load = load.Transform, Figure = figure.Transform, Tall = tall });
        return racer;
    }
}
