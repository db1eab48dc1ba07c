/*
 * Puts together the scene objects of whole rafts. Player, Rival and Wreck choose numbers, names
 * and colours, and Build wires one Raft to its body, grid, slots, name and templates. Build makes
 * no blocks itself: the Raft gets their count and the Block template, and Manning, added beside
 * it, brings people and guns aboard when it starts. Rival alone changes the Raft after Build has
 * returned it.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>Rafts with their blocks and crews.</summary>
public static class Fleet
{
    private const float BlockHeight = .55f, LogHeight = .07f, SlotSpacing = .205f;
    private const int PartsPerBlock = 4;

    /// <summary>The player's gunners are faster than the others, and two of the rivals cannot aim.</summary>
    private const float PlayersCharge = 2.2f, RivalsCharge = 4.2f, PlayersSpeed = 4.4f, RivalsSpeed = 3;
    /// <summary>
    /// Rivals are counted from 0, so numbers 0 and 1 miss and number 2 aims.
    /// </summary>
    private const int BadShots = 2;

    /// <summary>Over the caps of those who stand on seats.</summary>
    private const float NameHeight = 2.6f;

    /// <summary>
    /// Columns and rows of the slots: a raft grows long before it grows wide, so that it is seen from near by. Nobody ever sits right before whoever
    /// has the first.
    /// </summary>
    private static readonly (int X, int Z)[] Slots =
    [
        (0, 0), (1, 0), (-1, 0), (0, 1), (1, 1), (-1, 1), (0, 2), (1, 2), (-1, 2), (0, 3), (1, 3), (-1, 3), (2, 0), (-2, 0), (2, 1), (-2, 1),
        (2, 2),
    ];

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Play.PlainBall, Size = .13f, Speed = 3.4f, Spread = 80, Gravity = 4, Drag = .5f, Life = .7f, Radius = .4f, Spin = 0, Glow = .8f,
        Colours = [Palette.YellowLight, Palette.White],
    };

    /// <summary>Stays over the gap for a while.</summary>
    private static readonly ParticleStyle Smoke = SeaEffects.MuzzleSmoke with
    {
        Size = .26f, Speed = .5f, Spread = 60, Radius = .4f, Gravity = -.35f, Life = 2.4f, LifeSpread = .5f,
    };

    private static readonly Template BlockDone = new(static () => Flotsam.Burst("Block Done", Stars, 12, SoundBook.Build, .8f));

    private static readonly Template CannonDone = new(static () => Flotsam.Burst("Cannon Done", Stars, 22, SoundBook.Merge, 1));

    private static readonly Template<ResourceArray> Stack = new(static () =>
    {
        var kegs = new SceneObject("Kegs", new Vector3(-.24f, .06f, .24f));
        var model = new SceneObject("Model") { Rafting.MetalBox.Drawn() };
        // The clip finds what it scales by the name "Load", so the object below must keep that
        // name. Three beats grow from 1.12 over 1.2 to 1.28; at 1.45 s the stack is gone, and it
        // stays at 0 until the clip ends at 2.7 s.
        var ends = new ClipPlayer(new Clip("Ready", 2.7f).Scale("Load",
            [(0, 1), (.35f, 1.12f), (.55f, .92f), (.75f, 1.2f), (.95f, .9f), (1.15f, 1.28f), (1.45f, 0), (2.7f, 0)]));
        return new("Stack", new Vector3(0, Rafting.DeckHeight, 0))
        {
            new ResourceArray { Model = model.Transform, _arrayParent = kegs.Transform, _animation = ends }, ends,
            new SceneObject("Load") { model, kegs },
        };
    });

    private static readonly Template<RaftConstruction> Site = new(static () =>
    {
        var frame = new SceneObject("Frame", active: false) { Rafting.Frame.Drawn() };
        // Centred on the block: four logs lie at z = -.3075, -.1025, .1025 and .3075. The list is
        // needed because Select is lazy: run twice, it would make other objects for
        // ConstructionSlots than those that hang under "Floating".
        var slots = Enumerable.Range(0, PartsPerBlock).Select(static i =>
            new SceneObject("Slot", new Vector3(0, LogHeight, (i - (PartsPerBlock - 1) / 2f) * SlotSpacing))).ToList();
        return new("Next Block")
        {
            new RaftConstruction
            {
                _buildPieceEffect = Flotsam.WoodLands, _model = frame, ConstructionSlots = slots.ConvertAll(static slot => slot.Transform),
            },
            new SceneObject("Floating") { new Afloat(), frame, slots },
        };
    });

    /// <summary>
    /// The box is centred at .55 / 2 - .1 = .175, so it reaches from .1 below the block's origin to
    /// .45 above it. It belongs to the block itself and not to "Floating", so the bobbing of the
    /// look doesn't move it.
    /// </summary>
    private static readonly Template<RaftBlock> Block = new(static () =>
    {
        // Stool and log begin at size 0 and are handed to BlockLook by their transforms. The seat
        // is no child of the stool, or whoever sits there would shrink with it.
        SceneObject deck = new("Deck") { Rafting.Deck.Drawn() },
            stool = new("Stool", new Vector3(0, Rafting.DeckHeight, 0), scale: 0) { Rafting.Seat.Drawn() },
            log = new("Log", Vector3.Zero, new Vector3(0, 0, 90), 0) { Rafting.Driftwood.Drawn() },
            seat = new("Seat", new Vector3(0, Rafting.DeckHeight + Rafting.SeatHeight, 0)), sway = new("Sway") { deck, stool, log, seat };
        RaftBlock block = null!;
        // The lambda catches the variable, which is why it is declared before. The raft is looked
        // up when the effect is made, so the splinters have the wood of the raft that the block
        // belongs to by then.
        block = new() { CharacterSlot = seat.Transform, _destructionEffect = new(() => Wreckage(block.MyRaft)), _raftPartTemplate = Flotsam.Part };
        return new("Block", layer: SeaLayers.Rafts)
        {
            new BoxCollider { Size = new(1, BlockHeight, 1), Centre = new(0, BlockHeight / 2 - .1f, 0), Meets = SeaLayers.All }, block,
            new SceneObject("Foam") { Waves.Wash.Airy() },
            new BlockLook { Block = block, Deck = deck.Require<MeshRenderer>(), Stool = stool.Transform, Log = log.Transform, Sway = sway.Transform },
            new SceneObject("Floating") { new Afloat(), sway },
        };
    });

    private static SceneObject Wreckage(Raft raft) =>
        new("Hit") { new Particles { Style = Smoke, Burst = 7, IsPassing = true }, SeaEffects.Splinters(Crews.WoodOf(raft)) };

    public static SceneObject Player(Vector3 place) => Build(place, 5, "You", Palette.Red, player: true, crew: 2, cannons: 1);

    /// <summary>
    /// The number is an index into Crews.Rivals and must lie within it. Three sailors and the guns
    /// need a block each: at least 4 blocks for number 0 and 5 for the others.
    /// </summary>
    public static SceneObject Rival(int number, Vector3 place, int blocks)
    {
        var raft = Build(place, blocks, Crews.Rivals[number].Name, Crews.Rivals[number].Colour, player: false, crew: 3, cannons: number == 0 ? 1 : 2);
        // Build gives the player's charge time to every raft, so the slower 4.2 has to be set
        // after it. NPC also puts the crew to work in Duty; on a wreck, which is neither NPC nor
        // the player's, nobody paddles or loads.
        var rules = raft.Require<Raft>();
        (rules.NPC, rules.MissAim, rules._cannonChargeTime) = (true, number < BadShots, RivalsCharge);
        return raft;
    }

    /// <summary>Somebody sits there and waits.</summary>
    public static SceneObject Wreck(Vector3 place) => Build(place, 4, "Castaways", Palette.SandDark, player: false, crew: 2, cannons: 0);

    public static SceneObject Build(Vector3 place, int blocks, string name, Rgba colour, bool player, int crew, int cannons)
    {
        // Kept in the order of Slots, so that an index into _blockSlots means the same place as in
        // that table.
        var slots = Slots.Select(static slot => new SceneObject("Slot", new Vector3(slot.X, 0, slot.Z))
        {
            new SceneObject("Slot Model") { Rafting.Frame.Airy() },
        }).ToList();
        var grid = new CellGrid();
        // Only x and z are left to move in: the body cannot tip, turn or sink, and the raft's rows
        // stay along z.
        var body = new Body { UsesGravity = false, Locked = Axes.Turn | Axes.MoveY };
        var label = new Label("", Theme.Floating(player ? 26 : 30, Theme.Way));
        var raftName = WorldPanel.WithText("Name", label, new(0, NameHeight, 0));
        var wake = new Particles { Style = SeaEffects.Wake };
        var raft = new Raft
        {
            PlayerRaft = player, _premadeBlocks = blocks, _raftBlockTemplate = Block, _raftConstructionTemplate = Site, _cannonTemplate = Flotsam.Gun,
            _grid = grid, _blockSlots = slots.ConvertAll(static slot => slot.Transform), _createEffect = BlockDone, _landingEffect = Flotsam.Landing,
            _rigidbody = body, _resourceArrayTemplate = Stack, _transformEffect = CannonDone, _nameText = label, _name = name, MyColor = colour,
            _moveSpeed = player ? PlayersSpeed : RivalsSpeed, _cannonChargeTime = PlayersCharge,
        };
        // The raft needs the label and the sign's follower needs the raft, so the follower can
        // only be added once both exist.
        raftName.Add(player ? new BeforeCaptain { Raft = raft } : new OverCrew { Raft = raft, Height = NameHeight });
        // Sailing gets a function instead of a list, and so asks the raft for its blocks whenever
        // it needs them.
        return new(player ? "Player" : name, place)
        {
            body, grid, raft, new Manning { Raft = raft, Crew = crew, Cannons = cannons }, new Breaking { Raft = raft },
            new Sailing { Pieces = () => raft.Blocks, Body = body, Wake = wake },
            slots, new SceneObject("Wake") { wake }, raftName,
        };
    }
}
