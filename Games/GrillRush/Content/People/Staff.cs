/*
 * Builds the branch of the scene from which workers come: an engine, the two places it is told of,
 * and a template that makes one employee. Build runs once for the branch, while Employee is handed
 * over as a method and turns a number into a complete worker. Everything a worker's behaviour
 * needs is wired there by reference.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Those who fetch, carry and clean.</summary>
internal static class Staff
{
    private const float Radius = 0.3f;

    private static readonly ParticleStyle Welcome = new()
    {
        Mesh = Treasure.StarShape, Size = 0.5f, Speed = 5, Spread = 60, Gravity = 6, Life = 1, Radius = 0.5f, Glow = 0.4f,
    };

    public static SceneObject Build()
    {
        // Made before the engine, which takes their transforms, and then added beside it, so that
        // both places belong to the same branch.
        var start = new SceneObject("Start", FloorPlan.StaffStart);
        var boxes = new SceneObject("Boxes", FloorPlan.BoxPickup);
        return new("Staff")
        {
            new WorkerEngine
            {
                _workerTemplate = new(new Arrivals().Of(Employee)), _spawnPosition = start.Transform, BurgerBoxPickupPoint = boxes.Transform,
                _upgradeEffect = new(static () => new("Welcome") { new Particles { Style = Welcome, Burst = 24, IsPassing = true } }),
            },
            start, boxes,
        };
    }

    private static SceneObject Employee(int number)
    {
        var figure = Figure.Create(Outfit.Worker(number, Palette.Blue));
        var animator = new Animator(Moves.Worker, Moves.Hands);
        figure.Add(animator);
        figure.Add(new FeetPace { Moving = "isMoving" });
        // The same agent goes onto the employee and into its behaviour, as does the animator; a
        // second instance in either place would part the two.
        var agent = new WalkAgent { Radius = Radius };
        return new("Employee")
        {
            agent, new CapsuleCollider { IsTrigger = true, Radius = Radius, Height = 1.5f, Centre = new(0, 0.75f, 0) },
            new SceneObject("Stance") { new PlaysToUs { Profile = 55, MostAside = 55, MostHead = 76 }, figure },
            new ContactShade { Radius = 0.42f },
            new WorkerBehaviour
            {
                _animator = animator, _agent = agent, _stackParent = figure.Find("Rig/Load")!.Transform, _burgerOffset = Goods.BurgerHeight,
                _trashOffset = Goods.TrashHeight, _burgerBoxOffset = Goods.BoxHeight, _burgerBoxReach = 0,
            },
        };
    }
}
