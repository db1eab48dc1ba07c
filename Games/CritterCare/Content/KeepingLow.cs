namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Nobody is hidden by flowers: what grows between us and whoever walks or fights near the player ducks as long as he is there.</summary>
internal sealed class KeepingLow : Component
{
    private const float Aside = 1.1f, Before = 2.2f, Behind = .4f, Near = 8, Low = .3f, Pace = 6, Close = .01f;

    private readonly List<Vector3> _seen = [];
    private readonly List<Flower> _flowers = [];

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    public void AddPlant(Transform look) => Add(look, look.LocalScale with { Y = look.LocalScale.Y * Low });

    /// <summary>What can't duck is put away as long as it would hide somebody.</summary>
    public void AddThing(Transform look) => Add(look, Vector3.Zero);

    protected override void OnUpdate()
    {
        _seen.Clear();
        _seen.Add(Walker.Position);
        Notice(Field.Pets);
        Notice(Field.Boars);
        foreach (var flower in _flowers)
        {
            var wanted = Vector3.DistanceSquared(flower.Root, Walker.Position) > Near * Near ? flower.Size
                : IsInTheWay(flower) ? flower.Ducked : flower.Size;
            var size = flower.Look.LocalScale;
            if (size != wanted) flower.Look.LocalScale = Vector3.Distance(size, wanted) < Close ? wanted : size.Nearing(wanted, Pace);
        }
    }

    private void Add(Transform look, Vector3 ducked) => _flowers.Add(new(look, look.Position, look.LocalScale, ducked));

    private void Notice(List<PetBehavior> animals)
    {
        foreach (var animal in animals)
            if (animal != null && Vector3.Distance(animal.Transform.Position, Walker.Position) < Near) _seen.Add(animal.Transform.Position);
    }

    /// <summary>The lower it is, the nearer to somebody it may stand.</summary>
    private bool IsInTheWay(Flower flower)
    {
        float aside = Aside * flower.Size.Y, before = Before * flower.Size.Y;
        foreach (var one in _seen)
            if (MathF.Abs(flower.Root.X - one.X) < aside && flower.Root.Z - one.Z < Behind && one.Z - flower.Root.Z < before) return true;
        return false;
    }

    private readonly record struct Flower(Transform Look, Vector3 Root, Vector3 Size, Vector3 Ducked);
}
