/*
 * Puts together the hero, the waiting runners and the cheering fans. Dress makes the figure with
 * clothes, tints and blaster; Build adds physics, animator, shooter, number and effects, and wires
 * them into RunnerCharacter and RunnerFeel. CreateHero and Idle go through Build, while Fan uses
 * Dress alone. Parts are found by names such as Hips, Neck and Blaster, so a renamed part breaks
 * the wiring.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The runners: the player's own in his cap, all others in the helmets of their power.</summary>
internal static class Runners
{
    /// <summary>
    /// Reach is three times BodyRadius: the trigger notices others at .6, well before the solid
    /// bodies of .2 can touch.
    /// </summary>
    private const float Size = .56f, BodyRadius = .2f, BodyHeight = .9f, Reach = .6f, TouchHeight = 1.2f, NumberSize = 40;

    /// <summary>Of their steps, and how long each shows us but his back.</summary>
    private const float Pace = 1.1f, Away = .3f;

    /// <summary>The colours of power 1, 2, 4, 8 and so on.</summary>
    public static readonly Rgba[] Colours = [0xFF7FAE, 0x2FCDA6, 0xA9E650, 0xFF8A2E, 0x8F68F2, 0xF5533F, Palette.BlueDark, Palette.Ink];

    public static readonly Rgba Gold = 0xFFC93C;

    /// <summary>Lies around the feet of whoever may be taken along.</summary>
    private static readonly MeshRecipe Welcome = new("Welcome Ring", 500, static () => Kit.Torus(.42f, .07f, 20).Scale(1, .3f, 1).TintA().Glow(.5f));

    private static readonly Rgba Shorts = 0x47528A;

    private static readonly Material Plain = new("Runner") { Colour = Colours[0] }, Winner = new("Winner") { Colour = Gold };

    private static readonly ParticleStyle Sparks = new()
    {
        Mesh = Play.PlainBall, Size = .09f, SizeSpread = .6f, Speed = 3, Spread = 50, Gravity = 4, Life = .22f, Radius = .3f,
        Growth = .5f, Glow = .8f,
    };

    /// <summary>Nearer to us they would lie on the faces of the whole row.</summary>
    private static readonly Vector3 SparksAhead = new(0, 1, 1.6f);

    /// <summary>
    /// A fall can start from anywhere, and Sit has no way out but that same trigger. When moving
    /// ends while Glad is on, both ways out of Run fit, and the one to Cheer is listed first. The
    /// names must match those set in Build and RunnerFeel, Pace for the speed of Run among them.
    /// </summary>
    private static readonly StateTable Legs = new StateTable()
        .Add("Wait", FigureClips.Idle)
        .Add("Cheer", FigureClips.Cheer)
        .Add("Run", FigureClips.Run, speedBy: "Pace")
        .Add("Tumble", FigureClips.Fall)
        .Add("Sit", FigureClips.Sit)
        .Go("Wait", "Run", When.On("moving"))
        .Go("Wait", "Cheer", When.On("Calling"))
        .Go("Wait", "Cheer", When.On("Glad"))
        .Go("Cheer", "Run", When.On("moving"))
        .Go("Run", "Cheer", When.Off("moving"), When.On("Glad"))
        .Go("Run", "Wait", When.Off("moving"))
        .Go("Tumble", "Sit", When.On(Dazed.Sits))
        .GoFromAny("Tumble", When.Trigger("Take Damage"));

    private static readonly StateTable Hands = new StateTable().Add("Free").AddWhile(RunnerFeel.Aims, FigureClips.CarryArms);

    /// <summary>Whom the player starts with, as he has dressed him.</summary>
    public static Template<RunnerCharacter> CreateHero() => new(static () => Build(0, isHero: true));

    /// <param name="number">Gives him a skin of his own.</param>
    public static SceneObject Idle(int number, Vector3 place)
    {
        var runner = Build(number, isHero: false);
        runner.Transform.LocalPosition = place;
        return runner;
    }

    /// <summary>Somebody who only cheers.</summary>
    public static SceneObject Fan(int number)
    {
        // Without Build there is no RunnerCharacter that holds coat and colours, so the coat gets
        // its colour here; number 8 wears that of 0 again.
        var fan = Dress(number, isHero: false);
        fan.Add(new Coat { Colour = Colours[number % Colours.Length] });
        fan.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        fan.FindDeep("Blaster")!.SetActive(false);
        return fan;
    }

    private static SceneObject Build(int number, bool isHero)
    {
        var figure = Dress(number, isHero);
        // The same label goes to the panel on the hips and to CharacterBackText, so that a new
        // text shows on his back.
        var number1 = new Label("1", Theme.Plain(NumberSize) with { Weight = .02f });
        var text = new CharacterBackText { _text = number1, _startVisible = true };
        figure.FindDeep("Hips")!.Add(WorldPanel.WithText("Power", number1, SprintMeshes.BackNumber, new(8, 0, 0), facesCamera: false));

        var body = new Body { Locked = Axes.Turn };
        var moves = new Animator(Legs, Hands);
        // Both kinds cheer before the start, but by different switches: the hero by Glad, the
        // others by Calling. RunnerFeel swaps Calling for Glad once one of them runs along, and
        // goes by Calling to show ring or blaster.
        moves.Set("Calling", !isHero);
        moves.Set("Glad", isHero);       // he can't wait
        moves.Set("Pace", Pace);
        var coat = new Coat();
        var sparks = new Particles { Style = Sparks };
        Transform root = new(), look = new();
        var shooter = new Shooter { _projectileLifetime = .8f };
        // The centre lies at half the height, so the capsule stands on the ground instead of
        // reaching below it: .45 here, .6 for the trigger.
        var solid = new CapsuleCollider { Radius = BodyRadius, Height = BodyHeight, Centre = new(0, BodyHeight / 2, 0), Meets = SprintLayers.Solid };
        var trigger = new CapsuleCollider
        {
            Radius = Reach, Height = TouchHeight, Centre = new(0, TouchHeight / 2, 0), IsTrigger = true, Meets = SprintLayers.Touched,
        };
        var runner = new RunnerCharacter
        {
            _animator = moves, _collider = solid, _trigger = trigger, _rigidBody = body, _shooter = shooter, _levelText = text,
            _levelColors = Colours,
            _defaultMaterial = Plain, _finalMaterial = Winner, _finalColor = Gold, _skinnedMeshRenderer = coat,
            _mergeParticles = sparks, _look = look,
        };
        figure.Add(moves);
        var ring = new SceneObject("Ring", new Vector3(0, .02f, 0), active: !isHero) { new Breathing { Amount = .12f }, Welcome.Airy(Palette.Mint) };
        var pride = new GlancesBack { Away = Away };
        // Two objects are named Blaster: the one made here carries the shooter, the other is the
        // mesh in the figure's hand. RunnerFeel needs the latter, hence the search from figure.
        var whole = new SceneObject("Runner", root, layer: Layers.Player)
        {
            runner, body, solid, trigger, coat, text,
            new SceneObject("Look", look) { figure },
            new SceneObject("Blaster", position: new(0, .5f, .5f)) { shooter },
            new SceneObject("Fusing", new Vector3(0, 1, 2.6f)) { new FusingSparks { Runner = runner } },
            new SceneObject("Sparks", position: SparksAhead) { sparks }, ring,
            new RunnerFeel
            {
                Runner = runner, Figure = figure.Transform, Neck = figure.FindDeep("Neck")!.Transform, Moves = moves, Ring = ring,
                Blaster = figure.FindDeep("Blaster")!,
                Pride = pride,
            },
            pride, new Dazed { Runner = runner, Figure = figure.Transform, Moves = moves },
        };
        if (isHero) whole.Add(new OwnLook());
        return whole;
    }

    private static SceneObject Dress(int number, bool isHero)
    {
        // The hero ignores number. Others take skin (number + 1) % 3, so 0, 1 and 2 give skins 1,
        // 2 and 0.
        var outfit = isHero
            ? Outfit.Player with { Clothes = SprintMeshes.Suit, Shirt = Colours[0], Trousers = Shorts, Shoes = Palette.White, Scarf = null }
            : new Outfit(Palette.Skins[(number + 1) % 3], Palette.WoodDark, Colours[0], Shorts)
            {
                Clothes = SprintMeshes.Suit, Hat = SprintMeshes.Helmet, HatColour = Colours[0], Shoes = Palette.White, Hair = null,
            };
        var figure = Figure.Create(outfit, "Figure");
        // RunnerFeel reads this scale at its start as full size, and Reception scales its friends
        // from it.
        figure.Transform.LocalScale = new(Size);
        figure.Add(new ContactShade { Radius = .5f });
        // Coated picks the tint that follows the coat's colour: suit, helmet and blaster change
        // with it, the legs keep their shorts. The hero's cap is left as Figure.Create made it.
        figure.FindDeep("Hips")!.Require<MeshRenderer>().Coated = Tints.First;
        foreach (string leg in (string[])["Leg.L", "Leg.R"]) figure.FindDeep(leg)!.Require<MeshRenderer>().Coated = Tints.None;
        if (!isHero) figure.FindDeep("Hat")!.Require<MeshRenderer>().Coated = Tints.First;
        foreach (string part in (string[])["Arm.L", "Arm.R", "Eyes", "Face"]) figure.FindDeep(part)!.Require<MeshRenderer>().CastsShadow = false;
        figure.FindDeep("Slot.R")!.Add(new SceneObject("Blaster")
        {
            new MeshRenderer { Mesh = SprintMeshes.Blaster, Colour = Palette.White, CastsShadow = false, Coated = Tints.First },
        });
        return figure;
    }
}
