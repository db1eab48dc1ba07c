namespace Quandrel.BoltTwist.Content;

using Quandrel.Runtime;

/// <summary>
/// While the player thinks, those who push from within have one screw half out: now this one, now that, but none that a plank hides.
/// </summary>
internal sealed class WorksLoose : Component
{
    private const float Seconds = 4, Pause = .8f;

    private float next;
    private int number = -1;

    public required BoltTwistEngine Engine { get; init; }

    /// <summary>The one that sits loosely; none while the player has one in his hand.</summary>
    public Screw? Current { get; private set; }

    protected override void OnStarted() => next = Clock.Time + Pause;

    protected override void OnUpdate()
    {
        if (Engine.SelectedScrew != null) (Current, next) = (null, Clock.Time + Pause);
        if (Clock.Time < next && (Current == null || Openings.IsSeen(Engine, Current))) return;
        next = Clock.Time + Seconds;
        Current = null;
        for (int i = 0; i < Engine.Screws.Count && Current == null; i++)
        {
            number = (number + 1) % Engine.Screws.Count;
            var screw = Engine.Screws[number];
            if (screw.MyHoles.Exists(static hole => hole.MyPlank != null) && Openings.IsSeen(Engine, screw)) Current = screw;
        }
    }
}
