/*
 * Keeps a moving window of cliff pieces standing around the view. Each update first destroys
 * pieces far enough below the view, then builds upward until the ice reaches past the view or,
 * while the player lives, past the highest living rival. A queue holds the standing pieces from
 * bottom to top, and the next number follows from its length and one counter. Plates, colliders,
 * flags, spectators and holes are all added to their piece. Piece heights are compared with world
 * heights, so the cliff's own object must stay at y 0.
 */
namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Ice ahead of who climbs: the higher, the more of it is loose. What lies deep below the water goes.</summary>
public sealed class GrowingCliff : Component
{
    private const float Ahead = 12, Behind = 8, Depth = 3, SlabFront = -.42f, Thick = .6f, FlagAside = 1.95f, SpectatorAside = 2.3f;
    private const int MetresAFlag = 10;

    /// <summary>
    /// Rivals like to stay away from the sides. Without these they climb off the cliff; where they are so wide that a free hand swings over nothing
    /// else, they wait there for ever.
    /// </summary>
    private const float SideWide = .6f;

    private const float BesideWide = 4, BesideDeep = 4;

    /// <summary>
    /// Smaller than a plate's share of the wall, 1.06 by about .91, so a narrow rim of ordinary
    /// hold stays around each loose place.
    /// </summary>
    private static readonly Vector2 Slab = new(.80f, .70f);
    private static readonly Rgba[] Colours = [0x4DB9E8, 0xB6ECFB, 0xFFD3D6, 0xE2A8E8, 0x8FA0F0, 0x7FE0D2, 0xF4FBD8, 0xFFC79A];

    private readonly Queue<SceneObject> pieces = new();
    /// <summary>
    /// One more than the number of the front piece in the queue. It may only grow together with a
    /// Dequeue, or the next piece would get a wrong number.
    /// </summary>
    private int lowest;
    private global::ClimberEngine? engine;

    public required Transform View { get; init; }

    protected override void OnStarted()
    {
        engine = Scenes.Find<global::ClimberEngine>();
        Grow();
    }

    protected override void OnUpdate() => Grow();

    private void Grow()
    {
        float height = View.Position.Y;
        // Spares one piece more than Behind asks for: the foot goes only once the view is above
        // 10.94 + 8 = 18.94. This comes before rivals raise the height, so one far ahead cannot
        // take away the ice in view.
        for (; (lowest + 1) * IceWall.Height < height - Behind && pieces.Count > 0; lowest++) pieces.Dequeue().Destroy();
        if (engine != null && engine.Player != null && !engine.Player.Dead)        // once the race is over, nobody climbs on for ever
            foreach (var rival in engine.Rivals)
                if (!rival.Dead) height = MathF.Max(height, rival._pivotPoint.Position.Y);
        // Builds while the foot of the next piece is below height + Ahead. At height 0 that gives
        // pieces -1, 0 and 1, with ice up to 21.88.
        while ((lowest + pieces.Count) * IceWall.Height < height + Ahead + IceWall.Height)
        {
            var piece = Build(lowest + pieces.Count - 1);
            Object.Add(piece);
            pieces.Enqueue(piece);
        }
    }

    /// <summary>Piece -1 is the foot below the water.</summary>
    private static SceneObject Build(int number)
    {
        // The foot has kind 0, without gaps; pieces 0 and 1 take kinds 1 and 2, and from piece 2
        // on it stays at 3.
        int kind = number < 0 ? 0 : Math.Min(number + 1, IceWall.Kinds - 1);
        // The top colour is the foot colour of the next piece, so no seam shows between them.
        Rgba foot = Colours[Math.Max(number, 0) % Colours.Length], top = number < 0 ? foot : Colours[(number + 1) % Colours.Length];
        float wide = IceWall.Right - IceWall.Left;
        var piece = new SceneObject($"Cliff {number}", new Vector3(0, number * IceWall.Height, 0))
        {
            IceWall.Plates[kind].Drawn(foot, top),
            Block(new(wide - .1f, IceWall.Height, .1f), .36f, Rgba.Lerp(foot, 0x2F7FD0, .45f)),
            Block(new(wide - .04f, IceWall.Height, Depth), .50f + Depth / 2, Rgba.Lerp(foot, Palette.White, .35f)),
            Hold(0, wide - SideWide * 2, isSide: false), Hold(IceWall.Left + SideWide / 2, SideWide, isSide: true),
            Hold(IceWall.Right - SideWide / 2, SideWide, isSide: true), Beside(-1), Beside(1),
        };
        // Starts at 10 m at the earliest, so the water gets no flag. A piece is taller than 10 m,
        // so some carry two: piece 10 has 110 and 120.
        int first = Math.Max((int)MathF.Ceiling(number * IceWall.Height / MetresAFlag), 1) * MetresAFlag;
        for (int metres = first; metres < (number + 1) * IceWall.Height; metres += MetresAFlag) piece.Add(Flag(metres, number * IceWall.Height));
        if (number > 0)
            foreach (float height in (ReadOnlySpan<float>)[0, IceWall.Height / 2])
            {
                // Even pieces have a spectator right at the foot and left halfway up; odd ones the
                // reverse.
                int side = number % 2 == 0 == (height == 0) ? 1 : -1;
                piece.Add(CliffScene.Spectator(side * SpectatorAside, height, 180 - side * 25));
            }

        foreach (var (place, slab) in IceWall.SpecialsOf(kind))
        {
            if (slab is null)
            {
                // Its obstacle carries no Wall, unlike a cracked slab's, and WhyLost picks its
                // words by that difference.
                var hole = Hole(place);
                hole.Add(Neighbour());
                hole.Add(Obstacle());
                piece.Add(hole);
                continue;
            }

            var loose = Obstacle();
            loose.Transform.LocalPosition = new(place, 0);
            loose.Add(new Wall { Climbable = false });
            loose.Add(slab.Drawn(foot, top));
            piece.Add(loose);
        }

        return piece;
    }

    /// <summary>Somebody has been here before, and has measured it.</summary>
    private static SceneObject Flag(int metres, float foot)
    {
        int side = metres / MetresAFlag % 2 == 0 ? -1 : 1;
        // Local height is enough for Face, which repeats with every piece.
        float x = side * FlagAside, y = metres - foot;
        var words = new Label($"{metres} m", Theme.Floating(46, Theme.Video));
        return new("Flag", new Vector3(x, y, IceWall.Face(x, y)))
        {
            new SceneObject("Pole", Vector3.Zero, new(-24, 0, side * 14), .8f) { Play.Flag.Drawn(Palette.Yellow) },
            new ClearOfCounters { Name = words }, WorldPanel.WithText("Metres", words, new(0, -.25f, -.15f), facesCamera: false),
        };
    }

    /// <summary>
    /// Reaches from z -.42 to .18, so a hand coming from -z meets it before the hold, which begins
    /// at 0.
    /// </summary>
    private static SceneObject Obstacle() => new("Loose", layer: Layers.Walls)
    {
        new BoxCollider { Size = new(Slab, Thick), Centre = new(0, 0, SlabFront + Thick / 2) },
    };

    private static SceneObject Hold(float x, float wide, bool isSide) => new("Ice", new Vector3(x, IceWall.Height / 2, 0), layer: Layers.Walls)
    {
        new Wall { SidePath = isSide }, new BoxCollider { Size = new(wide, IceWall.Height, 1), Centre = new(0, 0, .5f) },
    };

    /// <summary>Far behind its edges there is rock that no hand holds on to. Whoever climbs by himself feels it and swings on, instead of letting
    /// go.</summary>
    private static SceneObject Beside(int side) =>
        new("Beside", new Vector3(side * (IceWall.Right + BesideWide / 2), IceWall.Height / 2, BesideDeep), layer: Layers.Walls)
    {
        new BoxCollider { Size = new(BesideWide, IceWall.Height, 1) },
    };

    private static SceneObject Block(Vector3 size, float z, Rgba colour) =>
        new("Core", new Transform { LocalPosition = new(0, 0, z), LocalScale = size }) { Play.Cube.Drawn(colour) };

    private static SceneObject Hole(Vector2 place) => new("Hole", new Vector3(place, 0))
    {
        new SceneObject("Dark", new Vector3(0, 0, .28f)) { ClimbMeshes.Dark.Airy() },
        new SceneObject("Icicles", new Vector3(-.05f, .50f, -.02f), new(0, 0, -9), .7f) { ClimbMeshes.Icicles.Drawn() },
    };

    /// <summary>Lives in a hole.</summary>
    private static SceneObject Neighbour()
    {
        var neighbour = Pet.Create(Pets.Penguin);
        (neighbour.Transform.LocalPosition, neighbour.Transform.LocalAngles, neighbour.Transform.LocalScale) = (new(.02f, -.44f, .10f),
            new(0, 178, 0), new(.92f));
        // Shy takes the scale it finds on starting as full size, so the scale is set first.
        neighbour.Add(new Shy());
        return neighbour;
    }
}
