namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>Numbers people in the order in which they come. A copy that only answers questions never comes, and takes nobody's number.</summary>
internal sealed class Arrivals
{
    private int come;

    /// <param name="person">Builds whoever comes as this one, from 0.</param>
    public Func<SceneObject> Of(Func<int, SceneObject> person) => () =>
    {
        var next = person(come);
        next.Add(new Arrival { Arrivals = this });
        return next;
    };

    private sealed class Arrival : Component
    {
        public required Arrivals Arrivals { get; init; }

        protected override void OnCreated() => Arrivals.come++;
    }
}
