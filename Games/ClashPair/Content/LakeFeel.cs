/*
 * Turns the grid's events into sounds and gives the water the shape of its shore. Growing lines
 * and kills play notes through Note, at a pitch that follows their count; other events play on a
 * second source that is never retuned here.
 */
namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A line climbs a scale as it grows, and the walk plays it again.</summary>
public sealed class LakeFeel : Component
{

    private int _kills;

    public required GridManager Grid { get; init; }
    public required SoundSource Notes { get; init; }
    public required SoundSource Source { get; init; }
    public required Water Lake { get; init; }

    protected override void OnCreated()
    {
        Grid.LineGrown += steps =>
        {
            _kills = 0;
            Note(steps, SoundBook.Pop);
        };
        Grid.BoardLoaded += _ => Lake.Shore = DistanceToBoard;
        // The count goes up before the note is played, so the first kill sounds step 1.
        Grid.Happened += (what, _) =>
        {
            switch (what)
            {
                case GridManager.Happening.Killed: Note(++_kills, SoundBook.Merge); break;
                case GridManager.Happening.Struck: Source.Play(SoundBook.Punch); break;
                case GridManager.Happening.OrbDropped: Source.Play(SoundBook.Appear); break;
                case GridManager.Happening.OrbTaken: Source.Play(SoundBook.Star); break;
            }
        };
    }

    private void Note(int step, SoundClip clip)
    {
        Notes.TuneTo(Pentatonic.At(step));
        Notes.Play(clip, .7f);
    }

    /// <summary>
    /// Signed distance to the nearest cell, taken as a square of half width .42: beside a lone cell
    /// at 0, the point (1, 0) gives .58, and its centre gives -.42. Without cells it is
    /// float.MaxValue.
    /// </summary>
    private float DistanceToBoard(Vector2 at)
    {
        float nearest = float.MaxValue;
        foreach (var cell in Grid.cells)
        {
            var beyond = Vector2.Abs(at - new Vector2(cell.Transform.Position.X, cell.Transform.Position.Z)) - new Vector2(.42f);
            nearest = MathF.Min(nearest, Vector2.Max(beyond, Vector2.Zero).Length() + MathF.Min(MathF.Max(beyond.X, beyond.Y), 0));
        }

        return nearest;
    }
}
