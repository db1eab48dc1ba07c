namespace Quandrel.SplashChute.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A track as it is designed: its way, what lies on it, and what makes it look like no other.</summary>
/// <param name="Rows">What one meets, over and over: b a boost, o urchins with a gap, a dot nothing.</param>
public sealed record TrackPlan(string Name, Func<Course, Course> Draw, string Rows)
{
    private Chute? chute;
    private ChuteMeshes? meshes;
    private IReadOnlyList<float> pads = [];

    public ChutePaint Paint { get; init; } = ChutePaint.Orange;

    /// <summary>None: noon.</summary>
    public Action<Mood>? Hour { get; init; }

    public Chute Chute => chute ??= Build();

    /// <summary>Where jump pads lie, in units from the start.</summary>
    public IReadOnlyList<float> Pads => Chute.Length > 0 ? pads : [];

    public ChuteMeshes Meshes => meshes ??= new(Chute, Paint);

    private Chute Build()
    {
        var course = Draw(new());
        pads = course.Pads;
        return new(course.Finish());
    }
}
