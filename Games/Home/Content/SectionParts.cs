/*
 * Makes the scene object for one Plot and the two clips that change its looks. Build picks the
 * meshes for the plot's depth, adds meadow, sale land, kerb, grid and floor strips, and goes on to
 * walls and hangings if the plot has a room. The clips are shared by all sections, while each
 * section gets its own ClipPlayer. They find parts by name, and name some that a section may lack,
 * such as a side wall or the last strips.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>
/// Builds a section as it is seen: wild meadow, then land with a dashed line around it, then a floor that unrolls and walls that swing
/// up like those of a pop-up book. The parts carry the names that its two clips move.
/// </summary>
internal static class SectionParts
{
    /// <summary>How deep the meadow lies below the floors.</summary>
    public const float Step = .16f;

    /// <summary>What lies on the floor, and what comes up on a lawn.</summary>
    public const string Growth = "Growth";

    /// <summary>
    /// Build and the clips meet through these names alone, so an object and its keys have to use
    /// the same constant.
    /// </summary>
    private const string Wild = "Wild", Land = "Land", Kerb = "Kerb", BackWall = "Back Wall", SideWall = "Side Wall", PartyWall = "Party Wall",
        Hanging = "Hanging";
    /// <summary>
    /// The clips hold keys for this many strips, which matches the deepest entry in Frames. Strips
    /// beyond it would get no keys and neither hide nor unroll.
    /// </summary>
    private const int MostStrips = 8;
    private const float KerbWidth = .16f;

    /// <summary>
    /// Keyed by the depth of the plot. Build looks it up with the indexer, so a plot of another
    /// depth throws until it has an entry here.
    /// </summary>
    private static readonly Dictionary<int, (MeshRecipe Kerb, MeshRecipe Line, MeshRecipe Cells)> Frames = new()
    {
        [6] = (KerbOf(6), LineOf(6), CellsOf(6)), [8] = (KerbOf(8), LineOf(8), CellsOf(8)),
    };

    /// <summary>The land comes up for sale: what grew there makes way.</summary>
    private static readonly Clip Appearing = MakeAppearing();

    /// <summary>The land is bought.</summary>
    private static readonly Clip Unlocking = MakeUnlocking();

    public static SceneObject Build(Plot plot)
    {
        var (kerb, line, cells) = Frames[(int)plot.Size.Y];
        // Measured from the middle of the plot, where the section has its origin: a depth of 6
        // gives front -3 and back 3.
        float front = -plot.Size.Y / 2, back = plot.Size.Y / 2, side = plot.Size.X / 2;
        var player = new ClipPlayer();
        // The cells start with a white faded to 0; the overlay holds their renderer.
        var grid = Airy(cells, Palette.White.Fade(0));
        var overlay = new GridVisualization { _renderer = grid };
        // The small differences in height keep flat layers from flickering through each other: the
        // land lies .02 above the meadow, the grid .012 above the floor. The land starts inactive
        // and waits for the Appearing clip to switch it on.
        var section = new SceneObject($"Section {plot.Id}", plot.Middle)
        {
            player,
            new GridSectionVisualBehaviour
            {
                _linkedId = plot.Id, _playableDirector = player, _appearTimeline = Appearing, _unlockTimeline = Unlocking,
                _gridVisualization = overlay,
            },
            new SceneObject(Wild, position: new(0, -Step, 0)) { Wilderness.Over(plot) },
            new SceneObject(Land, position: new(0, -Step + .02f, 0), active: false)
            {
                Airy(line), new LandForSale { Plot = plot },
                new StandHere { Where = new(plot) }, new FirstThings { Plot = plot },
            },
            new SceneObject(Kerb) { kerb.Drawn() },
            new SceneObject("Grid", position: new(0, .012f, 0)) { grid, overlay },
        };
        // Strip i has its origin on the line front + i, so that is the line it turns about in the
        // Unlocking clip. For a depth of 6 the origins run from -3 to 2.
        for (int i = 0; i < plot.Size.Y; i++) section.Add(new SceneObject(Strip(i), position: new(0, 0, front + i)) { plot.Floor[i].Drawn() });
        if (plot.Floor.HasGrowth) section.Add(new SceneObject(Growth) { LawnGrowth.On(plot) });
        if (plot.Floor == FloorLook.Court) section.Add(new SceneObject(Growth, position: new(0, .012f, 0)) { Airy(CourtLines) });
        // A plot without a room, such as a lawn or the court, is complete here; what follows needs
        // walls.
        if (plot.Room is not { } room) return section;
        section.Add(room.Wall(BackWall, new(0, 0, back)));
        section.Add(new SceneObject(Growth, position: new(0, .003f, -.4f)) { room.Carpet, RoomWalls.Daylight() });
        var hanging = room.Hangings();
        section.Add(new SceneObject(Hanging, position: new(0, 0, back)) { hanging });
        if (plot.Id == GroundPlan.LastRoom) section.Add(room.Wall(SideWall, new(side, 0, 0), isSide: true, heading: 90));
        // Made by the room next door, not by this plot's own. By the clips it stands while the
        // land is for sale and folds away as soon as the land is bought.
        if (GroundPlan.HasPartyWall(plot)) section.Add(GroundPlan.RoomBeside(plot).Wall(PartyWall, new(-side, 0, 0), isSide: true, heading: 90));
        return section;
    }

    /// <summary>
    /// For flat overlays such as the dashed line, the cells and the court lines. The draw pass is
    /// set on the renderer, so the recipe itself is not tied to it.
    /// </summary>
    public static MeshRenderer Airy(MeshRecipe mesh, Rgba? tint = null)
    {
        var drawn = mesh.Drawn(tint);
        drawn.Pass = DrawPass.Airy;
        return drawn;
    }

    private static Clip MakeAppearing()
    {
        // The meadow is still shrinking until .4 when the land begins to grow at .3, so the two
        // overlap and the ground is not bare in between.
        var clip = new Clip("Appear", 1)
            .Scale(Wild, [(0, 1f), (.4f, 0f)], Ease.InBack)
            .Switch(Land, (0, false), (.3f, true)).Scale(Land, [(.3f, 0f), (1, 1f)], Ease.OutBack)
            .Scale(PartyWall, [(.3f, new(1, 0, 1)), (.9f, Vector3.One)], Ease.OutBack).Switch(PartyWall, (0, false), (.3f, true));
        // A single key at 0 holds these parts at no size for the whole clip, or the finished home
        // would show before it is bought. The party wall is left out, as it has keys of its own
        // above.
        foreach (string part in (ReadOnlySpan<string>)[Kerb, BackWall, SideWall, Hanging, Growth]) clip.Scale(part, [(0, 0f)]);
        for (int i = 0; i < MostStrips; i++) clip.Scale(Strip(i), [(0, 0f)]);
        return clip;
    }

    /// <summary>First the kerb, then strip after strip turns over to its place, then the walls rise with all that hangs there.</summary>
    private static Clip MakeUnlocking()
    {
        // Strip i starts at first + i * step and takes turning to settle: strip 0 runs from .04 to
        // .21, strip 7 from .39 to .56. As turning is longer than step, up to four strips move at
        // once.
        const float first = .04f, step = .05f, turning = .17f;
        // The first keys also set the state at 0, with meadow off and land on, so the clip does
        // not lean on where another one ended.
        var clip = new Clip("Unlock", 1.5f)
            .Switch(Wild, (0, false))
            .Switch(Land, (0, true), (.1f, false)).Scale(Land, [(0, 1f), (.1f, 0f)], Ease.InBack)
            .Scale(PartyWall, [(0, Vector3.One), (.12f, new(1, 0, 1))], Ease.InBack).Switch(PartyWall, (0, true), (.12f, false))
            .Scale(Kerb, [(.02f, 0f), (.2f, 1f)], Ease.OutBack);
        for (int i = 0; i < MostStrips; i++)
        {
            float from = first + i * step;
            // The strip reaches full size within .02, before the turn has got far, so it is seen
            // turning over rather than growing. OutBack carries it slightly past flat before it
            // settles.
            clip.Scale(Strip(i), [(from, 0f), (from + .02f, 1f)], Ease.Linear)
                .Turn(Strip(i), [(from, new(-170, 0, 0)), (from + turning, default)], Ease.OutBack);
        }

        // Walls grow from (1, 0, 1), so in height alone. The hangings share the back wall's times
        // and must keep them, or they would hang in the air; the side wall follows at .62.
        return clip
            .Switch(BackWall, (0, false), (.45f, true)).Scale(BackWall, [(.45f, new(1, 0, 1)), (.72f, Vector3.One)], Ease.OutBack)
            .Switch(SideWall, (0, false), (.62f, true)).Scale(SideWall, [(.62f, new(1, 0, 1)), (.88f, Vector3.One)], Ease.OutBack)
            .Switch(Hanging, (0, false), (.45f, true)).Scale(Hanging, [(.45f, new(1, 0, 1)), (.72f, Vector3.One)], Ease.OutBack)
            .Scale(Growth, [(.4f, 0f), (.66f, 1f)], Ease.OutBack);
    }

    private static string Strip(int i) => $"Strip {i}";

    /// <summary>What is painted on a ball court of 8 x 6.</summary>
    private static readonly MeshRecipe CourtLines = new("Court Lines", 900, static () =>
    {
        // Halves of the painted field: 6.1 by 5.2, which leaves .95 free at the sides and .4 at
        // the ends of an 8 by 6 floor.
        const float wide = 3.05f, deep = 2.6f, line = .09f;
        var lines = Kit.Lathe([(1.0f, 0, 0), (1.0f - line, 0, 0)], 40, null, 1).Add(Kit.Sheet(line, deep * 2, 1, 4));
        // Each pass paints one end line, one side line and the box before that side. The front of
        // the box is longer by one line width, 2.29, so it meets the outer edges of the lines at
        // 1.1 and closes the corners.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            lines.Add(Kit.Sheet(wide * 2, line, 6, 1).At(0, 0, side * deep), Kit.Sheet(line, deep * 2, 1, 4).At(side * wide, 0, 0),
                Kit.Sheet(.9f, line, 2, 1).At(side * (wide - .45f), 0, 1.1f), Kit.Sheet(.9f, line, 2, 1).At(side * (wide - .45f), 0, -1.1f),
                Kit.Sheet(line, 2.2f + line, 1, 3).At(side * (wide - .9f), 0, 0));
        return lines.Paint(Palette.White).Glow(.2f);
    });

    /// <summary>The white kerb that frames a section.</summary>
    private static MeshRecipe KerbOf(int depth) => new($"Home Kerb {depth}", 900, () =>
    {
        // Plot.Width counts cells, two to a unit, so half of it is the width in units; the quarter
        // in LineOf and CellsOf is half of that width.
        const float wide = Plot.Width / 2f;
        var kerb = new Shape();
        // The bars are centred on the border, .08 to each side, and longer than the section by one
        // kerb width, so they overlap at the corners and leave no notch.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            kerb.Add(
                Kit.Box(wide + KerbWidth, .32f, KerbWidth, .04f, 1, 1).At(0, -.28f, side * depth / 2f),
                Kit.Box(KerbWidth, .32f, depth + KerbWidth, .04f, 1, 1).At(side * wide / 2, -.28f, 0));
        return kerb.Paint(Palette.White);
    });

    /// <summary>The dashed line around land for sale. It runs a little inside, or the kerbs of the neighbours would cover it.</summary>
    private static MeshRecipe LineOf(int depth) => new($"Home Outline {depth}", 3500, () =>
    {
        // A dash is .15 wide, so with this inset its outer edge runs .125 inside the border, clear
        // of the kerb, which reaches .08 inwards.
        const float inset = .2f, round = .3f;
        float x = Plot.Width / 4f - inset, z = depth / 2f - inset;
        var line = new Shape();
        for (int side = -1; side <= 1; side += 2)
        {
            Dashes(x, dash => dash.At(0, 0, side * z));
            Dashes(z, dash => dash.TurnY(90).At(side * x, 0, 0));
            // The dashes stop short of the corner by round; this bent tube, pressed to half its
            // height, fills the space between two runs.
            for (int end = -1; end <= 1; end += 2)
                line.Add(Kit.Tube(Kit.Curve(3, new(side * (x - round), 0, end * z), new(side * (x - .08f), 0, end * (z - .08f)),
                    new(side * x, 0, end * (z - round))), .075f, 6)
                    .Scale(1, .5f, 1).At(0, .035f, 0));
        }

        return line.TintA().Glow(.4f);

        void Dashes(float half, Func<Shape, Shape> place)
        {
            // Rounded down, then the step is stretched to fill the run exactly. At depth 6 the
            // side has z = 2.8, a run of 5 and 6 dashes at a step of .833, with middles from
            // -2.083 to 2.083.
            int count = (int)((half * 2 - round * 2) / .8f);
            float step = (half * 2 - round * 2) / count;
            for (int i = 0; i < count; i++) line.Add(place(Kit.Box(step * .55f, .07f, .15f, .03f, 1).At((i - (count - 1) / 2f) * step, 0, 0)));
        }
    });

    /// <summary>All cells of a section, with soft corners and joints between them.</summary>
    private static MeshRecipe CellsOf(int depth) => new($"Home Cells {depth}", 4000, () =>
    {
        const float half = .215f, cut = .05f;
        var cells = new Shape();
        // Listed in order around the cell, since the fan of triangles below relies on it. A cell
        // measures .43 across, and what is left of Plot.Cell becomes the joint.
        ReadOnlySpan<Vector2> corners =
            [new(half, half - cut), new(half - cut, half), new(cut - half, half), new(-half, half - cut), new(-half, cut - half),
                new(cut - half, -half),
                new(half - cut, -half), new(half, cut - half)];
        // Rows of Plot.Width cells, two rows to each unit of depth. The remainder gives the column
        // and the whole division the row, so i = Plot.Width is column 0 of row 1.
        for (int i = 0; i < Plot.Width * depth * 2; i++)
        {
            float x = (i % Plot.Width + .5f) * Plot.Cell - Plot.Width / 4f, z = (i / Plot.Width + .5f) * Plot.Cell - depth / 2f;
            // Taken before the corners are added, so the triangles point at this cell's own
            // corners. Eight corners make a fan of six triangles, from (0, 1, 2) to (0, 6, 7),
            // counted from here.
            int first = cells.Corners.Length;
            foreach (var corner in corners) cells.Corner(new(x + corner.X, 0, z + corner.Y), Vector3.UnitY);
            for (int k = 2; k < corners.Length; k++) cells.Triangle(first, first + k - 1, first + k);
        }

        return cells.TintA().Glow(.5f);
    });
}
