namespace Quandrel.SomerHop;

using Quandrel.Runtime;

/// <summary>Lets its object go down, for as long as it has this component.</summary>
public sealed class SomerHopSink : Component
{
    private const float UNITS_A_SECOND = .45f;

    /// <summary>Nothing more is needed: being there is enough.</summary>
    public void Sink() { }

    protected override void OnUpdate() => Transform.Translate(new(0, -UNITS_A_SECOND * Clock.Delta, 0), inWorld: true);
}
