/*
 * Turns the path text of each letter into a rectangle of signed distances, negative inside the
 * ink. ReadSkeletons draws the paths with a PathPen and keeps them as tapered segments. Pack then
 * measures the letters and gives them their places, and Bake fills the field from those places, so
 * it must come after Pack. Segments and boxes are in text sizes with y up; places in the field are
 * in pixels with y down.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Turning skeletons into a field of distances: several pixels at a time.</summary>
public sealed partial class Typeface
{
    private const int AtlasWidth = 1024, Slabs = 26;
    /// <summary>
    /// The slabs span heights from -0.26 to 0.78. Far is the start value for minimum searches, and
    /// its negative for maximum searches.
    /// </summary>
    private const float SlabHeight = 0.04f, SlabFrom = -0.26f, Far = 9f;

    /// <summary>
    /// A stroke piece from X, Y along Dx, Dy; its half width is W at the start and W + Dw at the
    /// end.
    /// </summary>
    private struct Segment
    {
        public float X, Y, Dx, Dy, InvLength2, W, Dw;
    }

    private struct Job
    {
        public char Code;
        public Segment[] Segments;
        public int X, Y, W, H;
        public float Left, Bottom;
    }

    /// <summary>
    /// The order of the jobs gives the letter numbers: 0 is missing, 1 is the blank, and the
    /// letters follow in the order of their lines.
    /// </summary>
    private static Job[] ReadSkeletons()
    {
        var lines = GlyphData.Letters.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var byCode = new Dictionary<char, string>();
        // Filled before any tracing, so that a letter can build on one that stands further down.
        foreach (var line in lines) byCode[line[0]] = line;
        var pen = new PathPen { Tolerance = 1.2f };
        var jobs = new List<Job> { new() { Code = '\0', Segments = [] } };    // number 0: missing, drawn as nothing
        jobs.Add(new() { Code = ' ', Segments = [] });
        foreach (var line in lines)
        {
            pen.Clear();
            Trace(line);
            jobs.Add(new Job { Code = line[0], Segments = Segments(pen) });
        }

        return [.. jobs];

        // Reads a line as the letter, one separator, a width in percent, a blank and the path. A
        // path that begins with @ and a letter first draws that letter with its own width, then
        // adds the rest to the same pen. Letters must not refer to each other in a circle, since
        // nothing would end the recursion.
        void Trace(ReadOnlySpan<char> line)
        {
            line = line[2..].TrimEnd();
            int gap = line.IndexOf(' ');
            float width = int.Parse(line[..gap]) / 100f;
            line = line[(gap + 1)..];
            if (line[0] == '@' && line.Length > 1)
            {
                Trace(byCode[line[1]]);
                line = line[2..];
            }

            pen.Draw(line, width);
        }
    }

    private static Segment[] Segments(PathPen pen)
    {
        var list = new List<Segment>();
        const float half = GlyphData.Stroke / 2000f;
        for (int i = 1; i < pen.Nodes.Count; i++)
        {
            var a = pen.Nodes[i - 1];
            var b = pen.Nodes[i];
            if (b.Start) continue;
            // Path units are thousandths of the text size. Adding half to y makes a stroke of
            // width 1 drawn at y = 0 stand on the baseline instead of straddling it. A piece
            // without length gets an inverse of 0, which bakes as a round dot.
            var from = a.At / 1000f;
            var d = (b.At - a.At) / 1000f;
            float l2 = d.LengthSquared();
            list.Add(new Segment
            {
                X = from.X, Y = from.Y + half, Dx = d.X, Dy = d.Y, InvLength2 = l2 > 0 ? 1 / l2 : 0,
                W = a.Width * half, Dw = (b.Width - a.Width) * half,
            });
        }

        return [.. list];
    }

    /// <summary>Shelves from tall to short; every letter keeps its spread as a margin.</summary>
    private static int Pack(Job[] jobs)
    {
        for (int i = 0; i < jobs.Length; i++)
        {
            ref var j = ref jobs[i];
            // Letters without ink keep a width and height of 0 and take no room.
            if (j.Segments.Length == 0) continue;
            float x0 = Far, y0 = Far, x1 = -Far, y1 = -Far;
            foreach (var s in j.Segments)
            {
                x0 = MathF.Min(x0, MathF.Min(s.X - s.W, s.X + s.Dx - s.W - s.Dw));
                x1 = MathF.Max(x1, MathF.Max(s.X + s.W, s.X + s.Dx + s.W + s.Dw));
                y0 = MathF.Min(y0, MathF.Min(s.Y - s.W, s.Y + s.Dy - s.W - s.Dw));
                y1 = MathF.Max(y1, MathF.Max(s.Y + s.W, s.Y + s.Dy + s.W + s.Dw));
            }

            // Ink starts at x = 0; whole pixels keep all letters equally sharp.
            for (int k = 0; k < j.Segments.Length; k++) j.Segments[k].X -= x0;
            j.Left = -Spread;
            j.Bottom = y0 - Spread;
            j.W = (int)MathF.Ceiling((x1 - x0 + 2 * Spread) * Resolution);
            j.H = (int)MathF.Ceiling((y1 - y0 + 2 * Spread) * Resolution);
        }

        // Sorting by height puts letters of similar height on one shelf, which wastes little space
        // above them; order holds indices, so the jobs keep their letter numbers.
        var order = Enumerable.Range(0, jobs.Length).OrderByDescending(i => jobs[i].H).ToArray();
        int x = 0, y = 0, shelf = 0;
        foreach (int i in order)
        {
            if (x + jobs[i].W > AtlasWidth) { x = 0; y += shelf; shelf = 0; }
            jobs[i].X = x;
            jobs[i].Y = y;
            x += jobs[i].W;
            shelf = Math.Max(shelf, jobs[i].H);
        }

        // Rounds the height up to a multiple of 4: 101 becomes 104, 100 stays.
        return (y + shelf + 3) & ~3;
    }

    /// <summary>Fills one letter's rectangle, several pixels at a time, and returns its outermost ink per slab of height.</summary>
    private (float[], float[]) Bake(in Job j)
    {
        var left = new float[Slabs];
        var right = new float[Slabs];
        // A slab that no ink touches keeps left at Far and right at -Far, so left > right marks it
        // as empty.
        Array.Fill(left, Far);
        Array.Fill(right, -Far);
        if (j.Segments.Length == 0) return (left, right);
        int lanes = Vector<float>.Count;
        var step = Vector<float>.Zero;
        for (int k = 0; k < lanes; k++) step = step.WithElement(k, k / (float)Resolution);
        // The last step may write past W: with W = 10 and 8 lanes it fills 8 to 15, hence the
        // extra lanes.
        Span<float> row = stackalloc float[j.W + lanes];
        for (int y = 0; y < j.H; y++)
        {
            // Row 0 is the top of the letter, and the half moves to the pixel's centre.
            float py = j.Bottom + (j.H - y - 0.5f) / Resolution;
            for (int x = 0; x < j.W; x += lanes)
            {
                var px = new Vector<float>(j.Left + (x + 0.5f) / Resolution) + step;
                var best = new Vector<float>(Far);
                foreach (ref readonly var s in j.Segments.AsSpan())
                {
                    var qx = px - new Vector<float>(s.X);
                    float qy = py - s.Y;
                    // The nearest point on the piece, as a share of its length; holding it within
                    // 0 and 1 gives the strokes round ends.
                    var t = Vector.Min(Vector.Max((qx * s.Dx + new Vector<float>(qy * s.Dy)) * s.InvLength2, Vector<float>.Zero), Vector<float>.One);
                    var dx = qx - t * s.Dx;
                    var dy = new Vector<float>(qy) - t * s.Dy;
                    best = Vector.Min(best, Vector.SquareRoot(dx * dx + dy * dy) - new Vector<float>(s.W) - t * s.Dw);
                }

                best.CopyTo(row[x..]);
            }

            var line = Field.AsSpan((j.Y + y) * Width + j.X, j.W);
            // A height of 0.12 gives 9.5 and so slab 9; the unsigned comparison below rejects
            // negative slabs together with those past the end.
            int slab = (int)((py - SlabFrom) / SlabHeight);
            for (int x = 0; x < j.W; x++)
            {
                line[x] = (Half)MathF.Min(row[x], Spread);
                if (row[x] >= 0 || (uint)slab >= Slabs) continue;
                float at = j.Left + (x + 0.5f) / Resolution;
                // The distance refines the edge beyond whole pixels: a pixel at 0.30 with -0.05
                // has ink at least from 0.25 to 0.35.
                left[slab] = MathF.Min(left[slab], at + row[x]);
                right[slab] = MathF.Max(right[slab], at - row[x]);
            }
        }

        return (left, right);
    }
}
