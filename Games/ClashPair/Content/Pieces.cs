/*
 * Builds the pieces of a board as templates, each wrapping a function that assembles a scene
 * object out of a game component, a ClipPlayer and the parts its clips move. Clips reach these
 * parts by path, such as "Model/Calm" or "Damage", so a name changed in a builder must be changed
 * in the clip table too. The clip tables are static and shared, while each run of a builder makes
 * its own player and parts. Static fields are filled from top to bottom, so the tables stand above
 * the templates that use them.
 */
namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>All that stands on the lake: floats of three colours, the imps that belong to them, both sides, and stars.</summary>
public static class Pieces
{
    /// <summary>
    /// Size and Unripe are written both by the builders and by the clips, which set absolute
    /// scales: with different numbers a figure or star would jump when a clip starts.
    /// </summary>
    private const float Size = .85f, LeanBack = -13, Unripe = .56f;

    private static readonly ParticleStyle Burst = new()
    {
        Mesh = Play.PlainBall, Size = .15f, Speed = 3.4f, Spread = 90, Gravity = 8, Life = .55f, Radius = .2f, Glow = .4f,
    };

    /// <summary>
    /// Keys run from 0 to 1 over a clip's seconds, so the burst in "Die" comes on at .2 of .5 s,
    /// which is .1 s. "Enraged" ends at scale 1.2, and "Attack" starts and ends there, so an angry
    /// imp keeps his size. "Idle" puts the model back at zero, in case "Selected" was cut off in
    /// mid-hop.
    /// </summary>
    private static readonly Clip[] ImpClips =
    [
        Face("Idle", calm: true).Move("Model", [(0, Vector3.Zero), (1, Vector3.Zero)]),
        Face("Selected", scared: true, seconds: .5f, loops: true).Move("Model", [(0, Vector3.Zero), (.5f, new(0, .3f, 0)), (1, Vector3.Zero)]),
        Face("Enraged", cross: true).Move("Model", [(0, Vector3.Zero), (1, Vector3.Zero)]).Scale("Model", [(0, 1), (.5f, 1.45f), (1, 1.2f)]),
        Face("Respawn", calm: true).Scale("Model", [(0, 0), (.7f, 1.15f), (1, 1)]),
        new Clip("Attack", .5f).Move("Model", [(0, Vector3.Zero), (.35f, new(0, .35f, 0)), (1, Vector3.Zero)])
            .Scale("Model", [(0, 1.2f), (.35f, 1.5f), (1, 1.2f)]),
        Face("Die", scared: true, seconds: .5f).Scale("Model", [(0, 1), (.25f, 1.3f), (.55f, 0), (1, 0)]).Switch("Burst", (0, false), (.2f, true)),
        new Clip("Take Damage", .3f),
    ];

    /// <summary>
    /// "Die" leaves the figure turned by 540 degrees and at scale 0, so "Respawn" has to set both
    /// the turn and the scale again. "Attack" and "Respawn" hold the damage number at scale 0,
    /// which hides one left over from a hit that was cut short.
    /// </summary>
    private static readonly Clip[] MemberClips =
    [
        new Clip("Attack", .6f).Turn("Model/Figure", [(0, Vector3.Zero), (.25f, new(-22, 0, 0)), (.5f, new(34, 0, 0)), (1, Vector3.Zero)])
            .Move("Model/Figure", [(0, Vector3.Zero), (.5f, new(0, .15f, .35f)), (1, Vector3.Zero)]).Scale("Damage", [(0, 0)]),
        new Clip("Take Damage", .9f).Turn("Model/Figure",
            [(0, Vector3.Zero), (.1f, new(-24, 0, 12)), (.3f, new(6, 0, -6)), (.5f, Vector3.Zero), (1, Vector3.Zero)])
            .Scale("Damage", [(0, 0), (.15f, 1.3f), (.8f, 1), (1, 0)]).Move("Damage", [(0, new(0, 2.4f, 0)), (1, new(0, 3, 0))]),
        new Clip("Die", .9f).Turn("Model/Figure", [(0, Vector3.Zero), (1, new(0, 540, 0))])
            .Scale("Model/Figure", [(0, Size), (.3f, Size * 1.1f), (1, 0)]).Scale("Damage", [(0, 1), (.8f, 1), (1, 0)]),
        new Clip("Respawn", .5f).Turn("Model/Figure", [(0, Vector3.Zero), (1, Vector3.Zero)])
            .Scale("Model/Figure", [(0, 0), (.7f, Size * 1.15f), (1, Size)]).Scale("Damage", [(0, 0)]),
    ];

    /// <summary>
    /// "Orb Appear" stays at 0 for its first half and ends at Unripe, just where "Orb Active"
    /// begins. The latter swaps the dull look for the bright one at its first key, while the star
    /// still grows.
    /// </summary>
    private static readonly Clip[] OrbClips =
    [
        new Clip("Orb Appear", .6f).Scale("Model", [(0, 0), (.5f, 0), (1, Unripe)]).Switch("Glow", (0, false), (1, true)),
        new Clip("Orb Active", .5f).Scale("Model", [(0, Unripe), (.6f, 1.3f), (1, 1)])
            .Switch("Model/Dull", (0, false)).Switch("Model/Bright", (0, true)),
        new Clip("Die", .4f).Scale("Model", [(0, 1), (.4f, 1.5f), (1, 0)]).Move("Model", [(0, Vector3.Zero), (1, new(0, 1.6f, 0))]),
    ];

    /// <summary>
    /// Moves the child "Look" and not the block's own object: a bob of .08 up in the first quarter,
    /// then down to 2.4 below.
    /// </summary>
    private static readonly Clip Falls = new Clip("Block Die", 1)
        .Move("Look", [(0, Vector3.Zero), (.25f, new(0, .08f, 0)), (1, new(0, -2.4f, 0))], Ease.InQuad)
        .Turn("Look", [(0, Vector3.Zero), (1, new(24, 0, 18))]);

    /// <summary>
    /// Makes a new list with new templates at each call, unlike the fields below.
    /// </summary>
    public static List<BlockTypes> Ground() =>
    [
        new(Float("Green Ground", Block.Type.groundA, LanternLake.RoundFloat, 0xBDF2A0), 1),
        new(Float("Pink Ground", Block.Type.groundB, LanternLake.DiamondFloat, 0xFFC0DA), 1),
        new(Float("Blue Ground", Block.Type.groundC, LanternLake.SquareFloat, 0xB8E2FF), 1),
    ];

    /// <summary>
    /// Each imp shares its block type with one float: Sprout with green, Mouse with pink, Drop with
    /// blue.
    /// </summary>
    public static readonly Template<Character> Sprout = Imp("Sprout", Block.Type.groundA, Imps.Sprout),
        Mouse = Imp("Mouse", Block.Type.groundB, Imps.Mouse), Drop = Imp("Drop", Block.Type.groundC, Imps.Drop);

    /// <summary>
    /// This star starts dull, with one turn to go before it is active; the "Orb" in ByName is ripe
    /// from the start.
    /// </summary>
    public static readonly Template<Prop> Orb = new(static () => BuildOrb(isRipe: false));

    /// <summary>All that a board may name.</summary>
    public static readonly Dictionary<string, Template<Prop>> ByName = new()
    {
        ["Captain"] = Member("Captain", Prop.Team.playerA, Hats.Cap, 6), ["Viking"] = Member("Viking", Prop.Team.playerA, Hats.Viking, 8),
        ["Wizard"] = Member("Wizard", Prop.Team.playerB, Hats.Wizard, 6),
        ["Pirate"] = Member("Pirate", Prop.Team.playerB, Hats.Pirate, 8), ["Orb"] = new(static () => BuildOrb(isRipe: true)),
    };

    /// <summary>
    /// Writes all three faces in each clip, so the one shown before goes out. A flag left out
    /// counts as false, and with none set the imp would have no face.
    /// </summary>
    private static Clip Face(string name, bool calm = false, bool scared = false, bool cross = false, float seconds = .35f, bool loops = false) =>
        new Clip(name, seconds, loops).Switch("Model/Calm", (0, calm)).Switch("Model/Scared", (0, scared)).Switch("Model/Cross", (0, cross));

    private static Template<Block> Float(string name, Block.Type type, MeshRecipe look, Rgba colour) => new(() =>
    {
        var anim = new ClipPlayer(Falls);
        return new(name) { new Block { type = type, anim = anim }, anim, new SceneObject("Look") { look.Drawn(colour) } };
    });

    private static Template<Character> Imp(string name, Block.Type type, MeshRecipe look) => new(() =>
    {
        // The half turns of the model and of its body and faces add up to 360 degrees and cancel
        // out. Calm alone starts visible, as after "Idle".
        var model = new SceneObject("Model", Vector3.Zero, new(0, 180, 0))
        {
            new SceneObject("Body", Vector3.Zero, new(0, 180, 0)) { look.Drawn() }, Mood("Calm", Imps.Calm, true), Mood("Scared", Imps.Scared, false),
            Mood("Cross", Imps.Cross, false),
        };
        // Hangs below the cross face, so it comes and goes with that switch and needs no track of
        // its own.
        model.Find("Cross")!.Add(new SceneObject("Temper") { Imps.Temper.Airy() });
        var anim = new ClipPlayer(ImpClips);
        return new(name)
        {
            new Character
            {
                team = Prop.Team.enemy, type = type, anim = anim, model = model, health = 1, attackable = true, autoAttackOpposingTeam = true
            }, anim, model,
            new SceneObject("Burst", new Vector3(0, .3f, 0), active: false) { new Particles { Style = Burst, Burst = 12, StartColour = look.Tint } },
        };
    });

    private static SceneObject Mood(string name, MeshRecipe face, bool isShown) =>
        new(name, Vector3.Zero, new(0, 180, 0), active: isShown) { face.Airy() };

    private static Template<Prop> Member(string name, Prop.Team side, MeshRecipe hat, float health) => new(() =>
    {
        bool isOurs = side == Prop.Team.playerA;
        // The cast comes before the remainder, so health picks the skin: 6 gives entry 0 and 8
        // gives entry 2. Changing the health of one on this side may change his skin as well.
        var outfit = isOurs ? Outfit.Player with { Hat = hat, Trousers = Palette.Red }
            : new Outfit(Palette.Skins[(int)health % 3], Palette.Ink, 0x8A5CF0, 0x4A3CA8) { Hat = hat, Hair = Hairs.Short };
        var figure = Figure.Create(outfit, "Figure");
        figure.Transform.LocalScale = new(Size);
        figure.Find("Rig/Hips/Neck")!.Transform.LocalAngles = new(LeanBack, 0, 0);
        // Two players work on one figure: this one moves the limbs, the ClipPlayer below turns and
        // scales the whole. WalkLook turns the figure only while the ClipPlayer is idle, else they
        // would fight over its angles.
        var moves = WalkLook.Animator();
        figure.Add(moves);
        // WalkLook's threatening clip finds the sword by this name and sets its scale to 1.2 while
        // it plays.
        figure.Find("Rig/Hips/Arm.R/Slot.R")!.Add(new SceneObject("Sword", scale: 1.15f)
        {
            Tools.Sword.Drawn(isOurs ? Palette.Red : Palette.Violet)
        });
        // Has to follow the adding of the sword, or the blade would keep its shadow.
        foreach (var part in figure.GetAllInChildren<MeshRenderer>(includeInactive: true)) part.CastsShadow = false;       // a dark cell looks locked
        var model = new SceneObject("Model", Vector3.Zero, new(0, 180, 0)) { figure };
        Label heart = new("", Theme.OnColour(30, Theme.Stop)), damage = new("", Theme.Floating(70, Theme.Stop));
        var ring = new SceneObject("Ring", new Transform { LocalScale = new(1, .12f, 1) }) { Play.Ring.Airy(isOurs ? Palette.Red : Palette.Violet) };
        var chosen = new SceneObject("Choose", new Vector3(0, .03f, 0), scale: 1.3f) { ring, new Beckoning() };
        var anim = new ClipPlayer(MemberClips);
        var hurt = WorldPanel.WithText("Damage", damage, new(0, 1.5f, 0));
        // Scale zero hides the number until "Take Damage" lets it pop up.
        hurt.Transform.LocalScale = default;
        // The labels, the model and the player given here are the same objects that go into the
        // tree below; with copies, changes made through the character would not be seen. Only
        // playerB's members are set to respawn.
        var character = new Character
        {
            team = side, anim = anim, model = model, health = health, attackable = true, respawning = !isOurs, respawnAfterTurns = 1,
            healthText = heart, damageText = damage, selectableIndicator = chosen,
        };
        return new(name)
        {
            character, anim, model, new WalkLook { Character = character, Moves = moves },
            new Crouching { Character = character, Body = model.Transform },
            new ContactShade { Radius = .5f },
            new SceneObject("Side") { LanternLake.Side.Airy(isOurs ? Palette.Red : Palette.VioletDeep) }, chosen, hurt,
            new SceneObject("Health", new Vector3(.42f, .5f, -.2f))
            {
                new WorldPanel { Nearness = 1 },
                new SceneObject("Heart", RectTransform.At(Anchor.Centre, 0, 0, 50, 50))
                {
                    new Image { Sprite = "Heart" }, new SceneObject("Text", RectTransform.At(Anchor.Centre, 0, 2, 50, 40)) { heart }
                },
            },
        };
    });

    private static SceneObject BuildOrb(bool isRipe)
    {
        // Scale, look and the fields below must tell the same state: unripe is .56, dull, inactive
        // and one turn away; ripe is 1, bright, active and zero turns. LineHint passes over a star
        // that is not active.
        var model = new SceneObject("Model", scale: isRipe ? 1 : Unripe)
        {
            new SceneObject("Dull", active: !isRipe) { LanternLake.DullOrb.Drawn() },
            new SceneObject("Bright", active: isRipe) { LanternLake.Orb.Drawn() },
        };
        var anim = new ClipPlayer(OrbClips);
        return new("Orb")
        {
            new Prop
            {
                team = Prop.Team.neutral, anim = anim, model = model, orb = true, active = isRipe, attackable = true, turnsToActivate = isRipe ? 0 : 1
            }, anim, model,
            new SceneObject("Glow") { new ContactShade { Radius = 1, Colour = new(255, 240, 150, 190) } },
        };
    }
}
