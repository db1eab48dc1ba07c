/*
 * Puts together the two kinds of fighter. Player starts from the finished body of OlderPlayer,
 * Rival from a bare one with a WalkAgent and a trigger capsule; both pass it to Equip, which adds
 * the figure, the load on its head, the ring and the parts that react to hits. Equip returns the
 * character half filled in: Player then hands its animator to the controller, and Rival marks it
 * as an NPC and gives it the agent. One table of moves serves all these animators.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Who builds and fights: the player, and rivals who play as he does.</summary>
public static class Fighters
{
    /// <summary>
    /// A FortParts.Brick is .42 wide and .2 high; at StackSize .85 that is .357 by .17, which
    /// leaves a little air within StackWide .38 and StackStep .19. Change the three together, or
    /// bricks run into each other.
    /// </summary>
    private const float Size = 1.15f, PlayerSpeed = 3.9f, StackStep = .19f, StackSize = .85f, StackWide = .38f, Health = 10;

    /// <summary>Thrown back with his eyes wide open: shut, over an open mouth, they would laugh.</summary>
    private static readonly Clip Struck = new Clip("Struck", .5f)
        .Turn("Hips", [(0, Vector3.Zero), (.14f, new(-20, 14, 0)), (1, Vector3.Zero)])
        .Turn("Arm.L", [(0, new(0, 0, -30)), (.14f, new(-50, 0, -110)), (1, new(0, 0, -30))])
        .Turn("Arm.R", [(0, new(0, 0, 30)), (.14f, new(-50, 0, 110)), (1, new(0, 0, 30))])
        .Scale("Eyes", [(0, 1.25f), (.7f, 1.25f), (1, 1)]).Scale("Shut Eyes", [(0, 0), (1, 0)]);

    /// <summary>
    /// Wave and Cheer break off as soon as he moves. Cheer names no next state, so unlike Wave it
    /// doesn't lead back to Idle by itself.
    /// </summary>
    private static readonly StateTable Moves = FigureMoves.Gaits().Add("Dead", FigureClips.Drop)
        .AddTriggered("Take Damage", Struck, next: "Idle")
        .AddTriggered("Wave", FigureClips.WaveHand, next: "Idle").Go("Wave", "Idle", When.On("moving"))
        .AddTriggered("Cheer", FigureClips.Cheer).Go("Cheer", "Idle", When.On("moving")).GoFromAny("Dead", When.On("Dead"));

    public static SceneObject Player(Vector2 place, Land land)
    {
        var player = OlderPlayer.Build(new(place.X, 0, place.Y));
        player.Require<PlayerController>().moveSpeed = PlayerSpeed;
        // Rivals are on this layer too, so fighters don't block each other.
        player.Require<CapsuleCollider>().Meets = ~Layers.Mask(Layers.Player);
        player.Add(new Ashore { Land = land, FindsGangways = true });
        var character = Equip(player, Sides.Player, Outfit.Player, out var load);
        // Only possible after Equip, which makes the animator.
        player.Require<PlayerController>().animator = character._animator;
        player.Add(new PlayersHat());
        var source = new SoundSource();
        player.Add(source);
        player.Add(new WavesThemOn { Fighter = character });
        player.Add(new StackFeel { Load = load, Count = () => character._liftables.Count, Source = source });
        return player;
    }

    /// <summary>
    /// The side is an index into Sides.Colours, and picks the guest's outfit too: side 2 takes
    /// guest 4, whose shirt, trousers, hair and hat are then replaced.
    /// </summary>
    public static SceneObject Rival(int side, Crew crew, Vector2 place, float speed)
    {
        var colour = Sides.Colours[side];
        var outfit = Outfit.Guest(side * 2) with
        {
            Shirt = colour, Trousers = Palette.Ink, Hair = Hairs.Short, Hat = crew.Hat,
            HatColour = crew.WearsColour ? colour : null,
        };
        // The player may wear the same hat: in a scuffle their faces tell them apart.
        if (outfit.Skin == Outfit.Player.Skin) outfit = outfit with { Skin = Palette.Skins[0], HairColour = Palette.Hairs[2] };
        var agent = new WalkAgent { Speed = speed, Radius = .3f };
        // He needs the layer Player, as the trigger of a building site meets nothing else.
        var rival = new SceneObject("Rival", new Vector3(place.X, 0, place.Y), layer: Layers.Player)
        {
            agent, new CapsuleCollider { IsTrigger = true, Radius = .34f, Height = 1.4f, Centre = new(0, .7f, 0),
                Meets = ~Layers.Mask(Layers.Player) },
        };
        // Equip knows nothing of rivals: IsNPC and the agent are set right after it, before
        // anybody asks for them.
        var character = Equip(rival, side, outfit, out _);
        (character.IsNPC, character._agent) = (true, agent);
        return rival;
    }

    private static RampartRaiseCharacter Equip(SceneObject body, int side, Outfit outfit, out Transform stack)
    {
        var figure = Figure.Create(outfit);
        var animator = new Animator(Moves, Porter.Hands);
        figure.Add(animator);
        figure.Add(new FeetPace());
        // Top is inside the skin, so its height grows with Size; the chest, at which others shoot,
        // goes on the body and stays at .55.
        SceneObject load = new("Load", new Vector3(-StackWide / 2, 0, 0)), chest = new("Chest", new Vector3(0, .55f, 0)),
            top = new("Top", new Vector3(0, Porter.Height, 0)) { load },
            skin = new("Skin", scale: Size) { new SoftTurn(), new GlancesBack { IsActor = true, HoldsHeadUp = .62f }, figure, top };
        var ring = Play.Ring.Airy(Sides.Colours[side]);
        var character = new RampartRaiseCharacter
        {
            _animator = animator, Id = side, ShootTarget = chest.Transform, _stackParent = load.Transform, _stackOffset = StackStep, _stackRows = 2,
            _stackRowOffset = StackWide, _stackScale = new(StackSize), _renderer = ring,
            _health = Health,
        };
        body.Add(character);
        var stand = new SceneObject("Look")
        {
            skin, new ContactShade { Radius = .42f }, RunnerDust.Build(5, .45f),
            new SceneObject("Side", new Transform { LocalPosition = new(0, .02f, 0), LocalScale = new(.95f, .12f, .95f) }) { ring },
        };
        body.Add(stand);
        body.Add(chest);
        var coat = new Coat();
        skin.Add(coat);
        // It strikes its flash on this coat and places the blow by the coat's transform, which is
        // that of the skin.
        body.Add(new FighterFeel { Fighter = character, Coat = coat });
        body.Add(new Porter { Fighter = character, Top = top.Transform });
        stack = load.Transform;
        return character;
    }
}
