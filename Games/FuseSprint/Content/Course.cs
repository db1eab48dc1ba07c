namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Gameplay;
using Quandrel.Runtime;

/// <summary>
/// A segment of track, written down row by row as the runners meet it. A row of lanes is a text of six letters from left to right:
/// <c>#</c> a block, <c>-</c> one half as strong, <c>+</c> one twice as strong, <c>m</c> a monster three times as strong, <c>o</c> somebody
/// who waits to be taken along, <c>.</c> nothing.
/// </summary>
internal sealed class Course(string name)
{
    private const string Nothing = "......";
    private const float RowDepth = 2.5f;
    private const int RowsInPiece = (int)(SprintMeshes.PieceLength / RowDepth);

    private readonly List<Action<SceneObject, float>?> rows = [];

    /// <summary>Whoever runs well leaves it twice as strong.</summary>
    public bool Doubles { get; init; }

    /// <summary>Something is to be read here, and nothing hangs before it.</summary>
    public bool IsPlain { get; init; }

    /// <summary>How many wait in it.</summary>
    public int Friends { get; private set; }

    public Course Row(params string[] texts)
    {
        foreach (string text in texts)
        {
            int number = rows.Count;
            rows.Add((segment, z) => AddRow(segment, text, number, z));
            Friends += text.Count(static letter => letter == 'o');
        }

        return this;
    }

    public Course Rest(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            int number = rows.Count;
            rows.Add(IsPlain ? null : (segment, z) => Decorate(segment, number, z));
        }

        return this;
    }

    public Course Gates(SprintGates.Gate left, SprintGates.Gate right)
    {
        rows.Add((segment, z) => segment.Add(SprintGates.Pair(z, left, right)));
        return this;
    }

    public Template<LevelSegment> Build(params Func<Component>[] more) => new(() =>
    {
        int pieces = (rows.Count + RowsInPiece - 1) / RowsInPiece;
        var segment = new SceneObject(name) { new LevelSegment { _length = pieces * SprintMeshes.PieceLength } };
        foreach (var component in more) segment.Add(component());
        Pave(segment, 0, pieces);
        for (int i = 0; i < rows.Count; i++) rows[i]?.Invoke(segment, (i + .5f) * RowDepth);
        return segment;
    });

    /// <summary>Lays track, piece after piece.</summary>
    public static void Pave(SceneObject under, int from, int to)
    {
        for (int i = from; i < to; i++)
            under.Add(new SceneObject("Track", position: new(0, 0, i * SprintMeshes.PieceLength))
            {
                SprintMeshes.Track.Airy(), SprintMeshes.Prints.Select((print, number) => new SceneObject(
                    "Print", new Vector3(number == 0 ? i % 3 * 2.6f - 2.6f : 0, 0, number * 5 + 2.5f)) { print.Airy() }),
            });
    }

    /// <summary>Where nothing happens, something is about to burst at least: on the kerbs, where it hides nothing.</summary>
    private static void Decorate(SceneObject segment, int number, float z)
    {
        const float kerb = SprintMeshes.TrackWidth / 2 + .2f;
        if (number % 2 == 0) segment.Add(PartyBalloon.Build(new(-kerb, 0, z), number + (int)z));
        if (number % 3 != 2) segment.Add(PartyBalloon.Build(new(kerb, 0, z + .9f), number + 2));
    }

    private void AddRow(SceneObject segment, string lanes, int number, float z)
    {
        if (lanes == Nothing && !IsPlain) Decorate(segment, number, z);
        for (int lane = 0; lane < lanes.Length; lane++)
        {
            var place = new Vector3(SprintMeshes.LaneMiddle(lane), 0, z);
            int seed = number * lanes.Length + lane;
            if (Thing(lanes[lane], place, seed) is { } thing) segment.Add(thing);
        }
    }

    private static SceneObject? Thing(char letter, Vector3 place, int seed) => letter switch
    {
        '#' => Blocks.Block(place, 1),
        '-' => Blocks.Block(place, .5f),
        '+' => Blocks.Block(place, 2),
        'm' => Blocks.Monster(place, 3, seed),
        'o' => Runners.Idle(seed, place),
        _ => null,
    };
}
