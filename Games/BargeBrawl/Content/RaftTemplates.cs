/*
 * Defines the templates a raft is made of: the raft itself, its finished pieces, the piece under
 * construction, the basket for metal, and the small effects. Raft hands Piece and Construction to
 * its RaftBehaviour, and Piece hands on Basket and the cannon, so new parts are made from these as
 * the raft grows. Inside each factory, objects are created first and then wired by reference into
 * both components and tree. What bobs on the waves hangs under a "Floating" child with Afloat,
 * while colliders stay outside it and keep still.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>Rafts and their pieces. The water is y = 0.</summary>
public static class RaftTemplates
{
    /// <summary>
    /// PieceHeight is the height of the colliders of finished and unfinished pieces alike; FirstLog
    /// is where along z the logs begin.
    /// </summary>
    private const float PieceHeight = .55f, FirstLog = -.4f;
    /// <summary>
    /// Logs and metal carry their look Draught above their own root, so it is taken off here: a log
    /// whose root rests at .07 - .05 = .02 is seen at .07.
    /// </summary>
    private const float LogHeight = .07f - ResourceTemplates.Draught, MetalHeight = .08f - ResourceTemplates.Draught;

    private static readonly ParticleStyle Chips = new()
    {
        Mesh = Rafting.Splinter, Size = .32f, Speed = 2.2f, Spread = 70, Gravity = 8, Life = .5f, Radius = .35f, Spin = 500, Pass = DrawPass.Solid,
        Colours = [Palette.WoodLight, Palette.Wood],
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Play.PlainBall, Size = .10f, Speed = 2.4f, Spread = 80, Gravity = 3, Drag = .6f, Life = .55f, Radius = .2f, Spin = 0, Glow = .8f,
        Colours = [Palette.YellowLight, Palette.White],
    };

    private static readonly Template LogLands = new(static () => new("Log Lands")
    {
        new Particles { Style = Chips, Burst = 4, IsPassing = true }, SeaEffects.Heard(SoundBook.Hammer, .45f),
    });

    /// <summary>It disappears while the cannon comes out of it.</summary>
    private static readonly Template<CannonResourceHolder> Basket = new(static () =>
    {
        // Hangs inside the box, so the metal laid on it swells and shrinks with the clip.
        var metal = new SceneObject("Metal");
        // Finds its object by the name "Box", which must match below. The box rests until .9,
        // wobbles between 1.2, .9 and 1.15, and is gone at 1.75.
        var ends = new ClipPlayer(new Clip("Ready", 1.9f)
            .Scale("Box", [(0, 1), (.9f, 1), (1.05f, 1.2f), (1.25f, .9f), (1.4f, 1.15f), (1.75f, 0), (1.9f, 0)]));
        return new("Basket")
        {
            new CannonResourceHolder { ResourceParent = metal.Transform, Animation = ends }, ends,
            new SceneObject("Floating")
            {
                new Afloat(),
                new SceneObject("Box", new Vector3(0, Rafting.DeckHeight, 0))
                {
                    Rafting.MetalBox.Drawn(), new ContactShade { Sides = new(1.2f, 1.1f) }, metal
                },
            },
        };
    });

    private static readonly Template<RaftPiece> Piece = new(static () =>
    {
        // The stool starts at scale 0 and is thus unseen; PieceLook gets its transform.
        SceneObject look = new("Look") { Rafting.Deck.Drawn() },
            stool = new("Stool", new Vector3(0, Rafting.DeckHeight, 0), scale: 0) { Rafting.Seat.Drawn() };
        // The seat is the slot for a person and bobs with the deck under "Floating"; the metal
        // point hangs on the piece itself and does not.
        SceneObject seat = new("Seat", new Vector3(0, Rafting.DeckHeight + Rafting.SeatHeight, 0)),
            metal = new("Metal", new Vector3(-.2f, MetalHeight, .17f));
        var detector = new RaftCollisionDetector();
        // Declared before it is made because the destruction effect's factory refers to it. That
        // factory reads the raft's colour only when it runs, by which time the piece must belong
        // to a raft.
        RaftPiece piece = null!;
        piece = new()
        {
            _basketTemplate = Basket, _metalPoint = metal.Transform, _metalOffset = .19f, _cannonTemplate = CannonTemplates.Cannon,
            _collisionDetector = detector,
            _slotPoint = seat.Transform, _resourceLandEffect = Puff(Stars, 8), _model = look.Transform,
            _destructionEffect = new(() => SeaEffects.Splinters(piece.Raft.CharacterMaterial.SecondColour)),
        };
        // The box fills one cell of the grid, 1 by 1, and its centre at .55 / 2 - .1 = .175 makes
        // it reach from -.1 under the water to .45 above.
        return new("Raft Piece", layer: SeaLayers.Rafts)
        {
            new BoxCollider { Size = new(1, PieceHeight, 1), Centre = new(0, PieceHeight / 2 - .1f, 0) }, detector, piece,
            Waves.Wash.Airy(Weather.Halo),
            new PieceLook { Piece = piece, Planks = look.Require<MeshRenderer>(), Stool = stool.Transform }, metal,
            new SceneObject("Floating") { new Afloat(), look, stool, seat },
        };
    });

    private static readonly Template<RaftPieceConstruction> Construction = new(static () =>
    {
        // The object sits on the cell's edge at z = -.5 and its box is centred .5 further on, so
        // scaling z makes it grow from that edge instead of from the middle.
        SceneObject logs = new("Logs", new Vector3(0, LogHeight, FirstLog)), solid = new("Solid", new Vector3(0, 0, -.5f), layer: SeaLayers.Rafts)
        {
            new BoxCollider { Size = new(1, PieceHeight, 1), Centre = new(0, PieceHeight / 2 - .1f, .5f) },
        };
        // At .05 the box covers only z from -.5 to -.45; at 1 it would cover the whole cell, to
        // .5.
        solid.Transform.LocalScale = new(1, 1, .05f);
        return new("Next Piece")
        {
            new RaftPieceConstruction { _woodTransform = logs.Transform, _buildPieceEffect = LogLands, _colliderParent = solid.Transform },
            solid, Waves.Wash.Airy(Weather.Halo),
            new SceneObject("Floating") { new Afloat(), Rafting.Frame.Drawn(), logs },
        };
    });

    public static readonly Template<RaftBehaviour> Raft = new(static () =>
    {
        // Without gravity, and locked against turning and rising, the raft stays level on the
        // water and its grid stays in line with the axes.
        var body = new Body { UsesGravity = false, Locked = Axes.Turn | Axes.MoveY };
        SceneObject aim = new("Camera Target"), marker = new("Marker");
        var target = new WaypointGuideTarget { _marker = marker.Transform };
        var wake = new Particles { Style = SeaEffects.Wake };
        var raft = new RaftBehaviour
        {
            _moveSpeed = 3.5f, _cameraTarget = aim.Transform, _cameraOffsetDistance = 1.4f, _characterMaterial = Teams.Player,
            _characterMaterials = Teams.Enemies, _rigidbody = body,
            _raftPieceTemplate = Piece, _raftPieceConstructionTemplate = Construction, _createEffect = Puff(Chips, 6), _waypointGuideTarget = target,
        };
        // Sailing gets a function for the pieces, not a list, so it asks the raft anew and sees
        // pieces that came or went.
        return new("Raft")
        {
            body, raft, target, new Sailing { Pieces = () => raft.Pieces, Body = body, Wake = wake },
            new Ropes { Raft = raft }, new Spirits { Raft = raft },
            aim, marker, new SceneObject("Wake") { wake },
        };
    });

    /// <summary>
    /// Makes a new template at each call, with the number of particles as its only difference
    /// between uses of one style.
    /// </summary>
    private static Template Puff(ParticleStyle style, int count) =>
        new(() => new("Puff") { new Particles { Style = style, Burst = count, IsPassing = true } });
}
