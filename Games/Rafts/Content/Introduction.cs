namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;

/// <summary>Whoever has seen which raft is his needs no sign over his crew any more.</summary>
internal sealed class Introduction : Component
{
    private const float Lasts = 6, Fades = .6f;

    private float seen;

    public required Label Name { get; init; }

    protected override void OnUpdate()
    {
        seen += Clock.Delta;
        Name.Alpha = Math.Clamp((Lasts - seen) / Fades, 0, 1);
    }
}
