namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who races, each with a blaster and a string of balls.</summary>
public static class Racers
{
    private const float PlayerSpeed = 6.2f, RivalSpeed = 4, Slower = .4f, Spacing = .72f, Girth = .95f, PlayerLag = .025f;
    private const int MostBalls = 64;

    /// <summary>As far as the first ball; longer it looks like a way to somewhere when none hangs on it.</summary>
    private const int Thread = 3;

    /// <summary>How far beside himself a racer holds his blaster; his rivals keep theirs closer, off him and in the picture.</summary>
    private const float Arm = 1.12f, Close = 1;

    /// <summary>Beside lanes as long as these they would look lost.</summary>
    private const float Tall = 1.48f;

    /// <summary>Of a whole racer with his large head: what flies shall not pass before him.</summary>
    public const float Middle = 1.2f, Around = 1.2f;

    public static IEnumerable<Transform> All() => Scenes.FindAll<BlasterRallyCharacter>().Select(static racer => racer.Transform);

    private static readonly StateTable Recoil = new StateTable().Add("Ready")
        .AddTriggered("Shoot", new Clip("Shoot", .25f).Switch("Flash", (0, true), (.45f, false))
            .Scale("Flash", [(0, .4f), (.3f, 1.5f), (.45f, .2f)]));

    private static readonly MeshRecipe Burst = new("Muzzle Star", 100, static () => Treasure.FlatStar(.5f, .05f).Paint(Palette.YellowLight).Glow(1));

    public static IEnumerable<SceneObject> Player(out SceneObject player)
    {
        var look = OlderPlayer.Look(CharacterSkins.All() with
        {
            RightHandItems = [new(static () => BuildBlaster(Lanes.Own))]
        });
        look.Find("Figure")!.Transform.LocalScale = new(Tall);
        var eyes = look.GetInChildren<GlancesBack>()!;
        (eyes.IsActor, eyes.ComesRound) = (true, false);
        player = OlderPlayer.Build(new(Lanes.XOf(Lanes.Own), 0, 0), look.Require<CharacterVisuals>());
        player.Require<PlayerController>().moveSpeed = PlayerSpeed;
        player.Require<CapsuleCollider>().Meets = ~Layers.Mask(Layers.Blocks, Layers.Limbs);
        var parts = Equip(player, eyes.Object, Lanes.Own, isRival: false);
        return [look, player, parts];
    }

    public static IEnumerable<SceneObject> Rival(int lane, bool isSlower)
    {
        var outfit = lane == 0
            ? new Outfit(Palette.Skins[2], Palette.Ink, Lanes.Colours[0], 0x8C2E66) { Hair = Hairs.Bunches }
            : new(Palette.Skins[0], Palette.OrangeDark, Lanes.Colours[2], 0x4C7D1C) { Hair = Hairs.Curls };
        var figure = Figure.Create(outfit);
        figure.Transform.LocalScale = new(Tall);
        var legs = FigureMoves.Animator();
        legs.Set("running", true);
        figure.Add(legs);
        figure.FindDeep("Slot.R")!.Add(BuildBlaster(lane));
        var rival = new SceneObject("Rival", new Vector3(Lanes.XOf(lane), 0, .8f))
        {
            figure, new GlancesBack { IsActor = true, ComesRound = false }, new WalkAgent { Speed = isSlower ? RivalSpeed - Slower : RivalSpeed },
        };
        var line = Equip(rival, rival, lane, isRival: true);
        var racer = rival.Require<BlasterRallyCharacter>();
        (racer._legs, racer._agent) = (legs, rival.Require<WalkAgent>());
        yield return rival;
        yield return line;
        yield return new SceneObject("Start", new Vector3(Lanes.XOf(Lanes.Own), .5f, 2))
        {
            new ActivateNPCCollider { _npc = racer },
            new BoxCollider { IsTrigger = true, Size = new(12, 2, .6f), Meets = Layers.Mask(Layers.Player) },
        };
    }

    /// <summary>Golden on every lane: in its own colour it would sink into the balls there.</summary>
    private static SceneObject BuildBlaster(int lane) => new("Blaster", angles: new(70, 0, 0), scale: .9f)
    {
        Alley.Blaster.Drawn(Palette.Yellow, Lanes.Colours[lane])
    };

    /// <param name="actor">Who turns the figure to us: he aims after that.</param>
    /// <returns>The string, which is a root of its own.</returns>
    private static SceneObject Equip(SceneObject body, SceneObject actor, int lane, bool isRival)
    {
        SceneObject muzzle = new("Muzzle", new Vector3(.34f, .46f, .7f)), load = new("Load", new Vector3(1.05f, .1f, .3f)),
            tail = new("Tail", new Vector3(.12f, .5f, -.2f));
        SceneObject flash = new("Flash", active: false) { Burst.Airy() };
        muzzle.Add(flash);
        actor.Add(new AimsAhead { Lane = lane, Reach = isRival ? Close : Arm, Load = load.Transform, Flash = flash.Transform });
        var recoil = new Animator(Recoil);
        muzzle.Add(recoil);
        var line = new LineShape { Width = .09f, Colour = Lanes.Colours[lane] };
        var racer = new BlasterRallyCharacter
        {
            _animator = recoil, _bulletLoadPoint = load.Transform, _shootPoint = muzzle.Transform, _bulletLineStart = tail.Transform,
            _lineRenderer = line, _lineLength = Thread, _bulletLoadScale = .45f,
            _segmentSlotTemplate = new(static () => new("Segment")), _segmentDistance = Spacing,
            _useAltSegmentMovement = true, _smoothSpeed = isRival ? .08f : PlayerLag, _bodyRadius = isRival ? 0 : Girth,
            _maxBulletsInQueue = MostBalls, _shootInterval = .46f, _isNPC = isRival, _idIndex = lane,
        };
        foreach (var part in (ReadOnlySpan<SceneObject>)[muzzle, load, tail]) body.Add(part);
        body.Add(racer);
        body.Add(new ContactShade { Radius = .45f });
        body.Add(new SceneObject("Reach", layer: isRival ? 0 : Layers.Player)
        {
            new LaneReach { Racer = racer }, new BoxCollider
            {
                IsTrigger = true, Size = new(.8f, .8f, .8f), Centre = new(0, .4f, 0), Meets = Layers.Mask(Layers.Blocks)
            },
        });
        return new("String") { line };
    }
}
