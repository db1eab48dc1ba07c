namespace Quandrel.SplashChute.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A track as it is designed: its way, what lies on it, and what makes it look like no other.</summary>
/// <param name="Rows">What one meets, over and over: b a boost, o urchins with a gap.</param>
public sealed record TrackPlan(string Name, Func<Course, Course> Draw, string Rows)
{
    private const int RowsOfDrop = 6;

    private Chute? chute;
    private ChuteMeshes? meshes, lastDrop;
    private Course? course;

    public ChutePaint Paint { get; init; } = ChutePaint.Orange;

    /// <summary>None: noon.</summary>
    public Action<Mood>? Hour { get; init; }

    public Chute Chute => chute ??= new(Course.Finish());

    /// <summary>Where jump pads lie, in units from the start.</summary>
    public IReadOnlyList<float> Pads => Course.Pads;

    public ChuteMeshes Meshes => meshes ??= new(Chute, Paint);

    public ChuteMeshes LastDrop => lastDrop ??= new(RunOut.Chute, Paint, RowsOfDrop);

    private Course Course => course ??= Draw(new());
}
