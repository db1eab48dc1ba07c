namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>
/// A stretch of road, written down row by row as the runner meets it. A row of lanes is a text of five letters from left to right:
/// <c>o</c> a figure of the runner's colour, <c>x</c> one of another colour, <c>*</c> a note, <c>s</c> a pair of shoes, <c>.</c> nothing.
/// </summary>
internal sealed class Stretch
{
    /// <summary>Of what can be gained at best, so much brings one who runs with care, but misses some.</summary>
    private const float GoodShare = .75f;

    private const int Lanes = 5;

    private static readonly Rgba[] Slabs = [0xFFEAD2, 0xFFF5E8], Kerbs = [Rgba.White, 0xFFA9CF];

    private readonly List<Action<SceneObject, float>?> rows = [];
    private readonly Color start;
    private Color own, other;
    private int gain;

    public Stretch(Color own, Color other) => (start, this.own, this.other) = (own, own, other);

    /// <summary>How much road lies before the first row.</summary>
    public int Before { get; init; }

    public Stretch Row(params string[] texts)
    {
        foreach (string text in texts)
        {
            var (ours, theirs, number) = (own, other, rows.Count);
            rows.Add((section, z) => AddRow(section, text, ours, theirs, number, z));
            gain += text.Contains("oo") ? 2 : text.Contains('o') ? 1 : 0;
        }

        return this;
    }

    public Stretch Rest(int count = 1)
    {
        for (int i = 0; i < count; i++) rows.Add(null);
        return this;
    }

    /// <param name="side">Where the own colour stands: -1 left, 1 right.</param>
    public Stretch SizeGates(int size, int side)
    {
        var (ours, theirs) = (own, other);
        gain += size;
        return Add((section, z) =>
        {
            section.Add(TitanItems.SizeGate(ours, size, side, z));
            section.Add(TitanItems.SizeGate(theirs, size, -side, z));
        });
    }

    /// <summary>From here on the runner is of the other colour.</summary>
    public Stretch Repaint()
    {
        (own, other) = (other, own);
        var ours = own;
        return Add((section, z) => section.Add(TitanItems.ColourGate(ours, new(0, 0, z))));
    }

    /// <param name="side">Where the own colour stands: -1 left, 1 right.</param>
    public Stretch Walls(int side)
    {
        var (ours, theirs) = (own, other);
        return Add((section, z) =>
        {
            section.Add(TitanItems.Wall(ours, side, z));
            section.Add(TitanItems.Wall(theirs, -side, z));
        });
    }

    public Stretch GreyWall(int level) => Add((section, z) => section.Add(TitanItems.GreyWall(level, z)));

    public Stretch Disc(bool startsInMiddle = false) => Add((section, z) => section.Add(TitanItems.Disc(z, startsInMiddle)));

    public Stretch SpinningBoard(bool startsInMiddle = false) => Add((section, z) => section.Add(TitanItems.SpinningBoard(z, startsInMiddle)));

    /// <param name="side">The half that it fills: -1 left, 1 right.</param>
    public Stretch Board(int side) => Add((section, z) => section.Add(TitanItems.Board(z, side)));

    /// <inheritdoc cref="Board"/>
    public Stretch Stick(int side) => Add((section, z) => section.Add(TitanItems.Stick(z, side)));

    public Stretch Surprise() => Add((section, z) => section.Add(TitanItems.Surprise(z)));

    /// <summary>The road with all that stands on it.</summary>
    public SceneObject Build(string name)
    {
        var visuals = new TitanDashLevelSectionVisuals();
        var section = new SceneObject(name) { visuals };
        for (int i = -Before; i < rows.Count; i++)
        {
            float z = i * DEFAULT_Z_DISTANCE;
            int tone = (i + Before) % 2;
            section.Add(new SceneObject("Road", position: new(0, 0, z)) { Roadway.Slab.Drawn(Slabs[tone], Kerbs[tone]) });
            if (i >= 0) rows[i]?.Invoke(section, z);
        }

        float length = (Before + rows.Count) * DEFAULT_Z_DISTANCE;
        section.Add(new SceneObject("Ground", new Vector3(0, -.5f, (rows.Count - Before - 1) * DEFAULT_Z_DISTANCE / 2), layer: Layers.Ground)
        {
            new BoxCollider { Size = new(Roadway.Edge * 2, 1, length) },
        });
        return section;
    }

    /// <summary>A piece that levels are drawn from.</summary>
    public Template<LevelChunkVisual> ToChunk(Chunk type, string name)
    {
        var (from, to, size) = (start, own, (int)(gain * GoodShare));
        return new(() => new SceneObject(name)
        {
            new LevelChunkVisual { _chunkType = type, _startColor = from, _endColor = to, _sizeIncreaseInChunk = size }, Build("Section"),
        });
    }

    private static void AddRow(SceneObject section, string lanes, Color own, Color other, int number, float z)
    {
        for (int lane = 0; lane < Lanes; lane++)
        {
            var place = new Vector3((lane - Lanes / 2) * DEFAULT_X_DISTANCE, 0, z);
            int seed = number * Lanes + lane;
            switch (lanes[lane])
            {
                case 'o': section.Add(TitanItems.Dreamling(own, place, seed)); break;
                case 'x': section.Add(TitanItems.Dreamling(other, place, seed)); break;
                case '*': section.Add(TitanItems.Gem(place)); break;
                case 's': section.Add(TitanItems.Shoes(place)); break;
            }
        }
    }

    private Stretch Add(Action<SceneObject, float> item)
    {
        rows.Add(item);
        return this;
    }
}
