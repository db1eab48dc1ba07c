/*
 * Sorts a raft's blocks into connected pieces whenever their number changes, and gives each block
 * the shift that its BlockLook eases towards. OnUpdate compares the count with the last one,
 * FindPieces groups the blocks, and each piece is pushed away from the raft's middle. If a loss
 * has left more pieces than before, Break counts it and puts a sound and perhaps a word into the
 * scene. Only the look moves: Coordinates stay as they are.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// When a lost block leaves a raft in two pieces, they drift apart under the feet of the crew; a new block between them draws them together again.
/// </summary>
public sealed class Breaking : Component
{
    private const float Gap = .34f, Pause = 1.5f;

    /// <summary>Where its word is seen: over the water, and behind the last row of the crew.</summary>
    private const float WordHeight = 2.6f, BehindCrew = 1.6f;

    private readonly List<List<RaftBlock>> pieces = [];
    private int blocks;
    /// <summary>
    /// Lets a break at time zero through the pause.
    /// </summary>
    private float last = -Pause;

    public required Raft Raft { get; init; }

    /// <summary>How often it has happened at sea.</summary>
    public int Count { get; private set; }

    protected override void OnCreated() => Raft.BlockLost += Lose;

    protected override void OnUpdate()
    {
        if (Raft.Blocks.Count == blocks) return;
        int before = pieces.Count;
        // Must be read before blocks takes the new count.
        bool isLess = Raft.Blocks.Count < blocks;
        blocks = Raft.Blocks.Count;
        FindPieces();
        var middle = MiddleOf(Raft.Blocks);
        foreach (var piece in pieces)
        {
            // A raft in one piece gets zero, which is what draws mended halves together.
            var way = pieces.Count > 1 ? MiddleOf(piece) - middle : Vector3.Zero;
            // A piece whose middle is the raft's own has no direction, and normalizing it would
            // give NaN.
            var shift = way.LengthSquared() > 1e-4f ? Vector3.Normalize(way) * Gap : Vector3.Zero;
            foreach (var block in piece) block.Object.Require<BlockLook>().Shift = shift;
        }

        if (isLess && pieces.Count > Math.Max(before, 1)) Break();
    }

    private void Lose(RaftBlock lost)
    {
        foreach (var block in Raft.Blocks) block.Object.Require<BlockLook>().Rock();
    }

    private void Break()
    {
        Count++;
        // Breaks in quick succession are counted above, but only the first is seen and heard.
        if (Clock.Time - last < Pause) return;
        last = Clock.Time;
        var place = Transform.Position;
        float far = place.Z;
        foreach (var block in Raft.Blocks) far = MathF.Max(far, block.Transform.Position.Z);
        var word = new SceneObject("Crack", new Vector3(place.X, WordHeight, far + BehindCrew), scale: .3f)
        {
            new Bursting { To = 1.1f, Seconds = 1.1f }, SeaEffects.Heard(SoundBook.Crack, 1),
        };
        if (Scenes.Find<Bulletin>() is not { News.ActiveSelf: true })
            word.Add(WorldPanel.WithText("Word", new("CRACK!", Theme.Title(68, Theme.Stop))));
        Scenes.Active.Add(word);
    }

    /// <summary>Blocks that hang together by their sides.</summary>
    private void FindPieces()
    {
        pieces.Clear();
        var left = Raft.Blocks.ToList();
        while (left.Count > 0)
        {
            List<RaftBlock> piece = [left[^1]];
            left.RemoveAt(left.Count - 1);
            // The piece grows while i runs through it, so neighbours of neighbours are found too;
            // j runs backwards so that RemoveAt skips nobody.
            for (int i = 0; i < piece.Count; i++)
                for (int j = left.Count - 1; j >= 0; j--)
                {
                    Vector3Int one = piece[i].Coordinates, other = left[j].Coordinates;
                    // Blocks that touch only at a corner differ by 1 + 1 = 2 and stay apart.
                    if (Math.Abs(one.X - other.X) + Math.Abs(one.Z - other.Z) != 1) continue;
                    piece.Add(left[j]);
                    left.RemoveAt(j);
                }

            pieces.Add(piece);
        }
    }

    private static Vector3 MiddleOf(IReadOnlyList<RaftBlock> blocks)
    {
        var sum = Vector3.Zero;
        foreach (var block in blocks) sum += (Vector3)block.Coordinates;
        return sum / Math.Max(blocks.Count, 1);
    }
}
