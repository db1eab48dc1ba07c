namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Who has nothing to do makes way before the shredder: its face is to be seen, and what is brought to it.</summary>
internal sealed class WaitsAside : Component
{
    private const float Half = 1.6f, Deep = 3.2f, Idles = .25f, Nearest = 2.1f, Farthest = 3.6f, FarthestLeft = 2.8f, There = .15f;

    private float idleFor;

    public required Follower Who { get; init; }

    protected override void OnUpdate()
    {
        bool isFree = !Who.Busy && !Who._agent.HasPath && !Who._agent.IsFindingWay && FollowersEngine.Exists(out var engine) && !engine.JoystickMode;
        idleFor = isFree && IsInTheWay(Transform.Position - Shredder.Place) ? idleFor + Clock.Delta : 0;
        if (idleFor < Idles) return;
        idleFor = 0;
        bool goesLeft = Dice.Next(2) == 0;      // all come from the right, where things are thrown in, and there they would pile up
        Who._agent.StoppingDistance = There;
        float aside = goesLeft ? -Dice.Range(Nearest, FarthestLeft) : Dice.Range(Nearest, Farthest);
        Who._agent.Destination = Shredder.Place + new Vector3(aside, 0, Dice.Range(-Deep, -.2f));
    }

    private static bool IsInTheWay(Vector3 place) => MathF.Abs(place.X) < Half && place.Z is > -Deep and < 0;
}
