/*
 * Draws the pieces of road for three pairs of colours, each as rows of five characters with
 * features between them, and closes each with ToChunk, which gives it a place (Start, Mid or End)
 * and a name. All is filled once, when the class is first used: it runs For for each pair in turn
 * and joins the results, so a new piece in For appears once per pair and shifts the index of
 * everything behind it.
 */
namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>
/// The pieces that levels are drawn from. Every one exists for each colour with which a runner may come. Their order decides which of them make up
/// a level, and so how large its titan is.
/// </summary>
internal static class TitanChunks
{
    /// <summary>
    /// Has to stand above All: static initialisers run from top to bottom, and All would find null
    /// here if it came first.
    /// </summary>
    private static readonly (Color Own, Color Other)[] Pairs = [(Color.Blue, Color.Orange), (Color.Orange, Color.Blue), (Color.Green, Color.Orange)];

    public static Template<LevelChunkVisual>[] All { get; } = [.. Pairs.SelectMany(static pair => For(pair.Own, pair.Other))];

    /// <summary>
    /// Seventeen pieces for a pair, so 51 in All. "New Colour" is sixth here and is therefore found
    /// at 5, 22 and 39.
    /// </summary>
    private static IEnumerable<Template<LevelChunkVisual>> For(Color own, Color other)
    {
        yield return New().Rest().Row(".o...", "oo..x", "oo..x", "o*.xx", ".*...").ToChunk(Chunk.Start, "Awakening");
        yield return New().Rest().Row("...o.", "x..oo", "x..oo", "xx.*o", "...*.").ToChunk(Chunk.Start, "First Steps");

        yield return New().Row("oo.xx", "oo.xx", "..*..", "xx.oo", "xx.oo", "..*..").ToChunk(Chunk.Mid, "Sides");
        // "Right Gate" is the mirror image of this, row for row, with 1 for -1.
        yield return New().Row("oo.xx", "o*.*x").SizeGates(5, -1).Rest().Row("xx.oo", "xx.oo").ToChunk(Chunk.Mid, "Left Gate");
        yield return New().Row("x..oo", "x..oo").Rest().Walls(-1).Rest(2).Row("oo*.x", "oo*.x").ToChunk(Chunk.Mid, "Left Wall");
        yield return New().Row("oo.xx", "oo.xx").Rest().Repaint().Rest().Row("xx.oo", "xx.oo", "x.oo.").ToChunk(Chunk.Mid, "New Colour");
        yield return New().Row("xx.oo", "x*.*o").SizeGates(5, 1).Rest().Row("oo.xx", "oo.xx").ToChunk(Chunk.Mid, "Right Gate");
        yield return New().Row("oo..x", "oo..x").Rest().Walls(1).Rest(2).Row("x.*oo", "x.*oo").ToChunk(Chunk.Mid, "Right Wall");
        yield return New().Row("o...o", "*...*").Rest().SpinningBoard().Rest().Row("*...*", "oo.oo", "xoo.x").ToChunk(Chunk.Mid, "Turning Thorns");
        yield return New().Row("oo.xx", "o*.xx").Stick(1).Rest().Row("xx.oo", "xx.*o").Stick(-1).Rest().ToChunk(Chunk.Mid, "Swinging Thorns");
        yield return New().Row("..o..", ".oo..", ".*o..").Surprise().Row("..oo.", "x..oo", "x.*oo").ToChunk(Chunk.Mid, "Surprise");
        yield return New().Row("xx.oo", "x*.oo").Board(-1).Rest().Board(1).Row("oo.xx", "oo.*x").ToChunk(Chunk.Mid, "Thorn Beds");
        yield return New().Row("x.o.x", "xoo.x", "oo.xx", ".oo.x", "x.oo.", "xx.oo").ToChunk(Chunk.Mid, "Serpent");
        yield return New().Row(".*.*.", "oo.oo").Rest().Disc().Rest().Row("oo.oo", ".*.*.").ToChunk(Chunk.Mid, "Rolling Thorns");

        yield return New().Row("x.oo.", "xx.oo").Rest().Walls(1).Rest(2).Row("**o**", "**o**").ToChunk(Chunk.End, "Last Wall");
        yield return New().Row("oo.xx", "oo.xx", "x.*oo").Rest().GreyWall(8).Rest().Row(".*o*.").ToChunk(Chunk.End, "Great Wall");
        yield return New().Row("oo.xx", "oo.xx").SizeGates(8, 1).Rest().Row(".*o*.", ".*o*.").ToChunk(Chunk.End, "Last Gate");

        // A new Stretch for each piece, so that none carries on the rows of the one before.
        Stretch New() => new(own, other);
    }
}
