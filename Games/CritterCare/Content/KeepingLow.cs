namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Nobody is hidden by flowers: what grows between us and whoever walks or fights near the player ducks as long as he is there.</summary>
internal sealed class KeepingLow : Component
{
    private const float Aside = 1.1f, Before = 2.2f, Behind = .2f, Near = 8, Low = .3f, Pace = 6, Close = .01f;

    private readonly List<Vector3> _seen = [];
    private readonly List<Flower> _flowers = [];

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    /// <summary>Nothing grows through its blanket.</summary>
    public required Picnic Picnic { get; init; }

    public void Add(Transform look) => _flowers.Add(new(look, look.Position, look.LocalScale));

    protected override void OnUpdate()
    {
        _seen.Clear();
        _seen.Add(Walker.Position);
        Notice(Field.Pets);
        Notice(Field.Boars);
        foreach (var flower in _flowers)
        {
            float wanted = Vector3.DistanceSquared(flower.Root, Walker.Position) > Near * Near ? 1 : Picnic.Covers(flower.Root) ? 0
                : IsInTheWay(flower.Root) ? Low : 1;
            if (MathF.Abs(flower.Height - wanted) < Close) continue;
            flower.Height = flower.Height.Nearing(wanted, Pace);
            flower.Look.LocalScale = flower.Size with { Y = flower.Size.Y * flower.Height };
        }
    }

    private void Notice(List<PetBehavior> animals)
    {
        foreach (var animal in animals)
            if (animal != null && Vector3.Distance(animal.Transform.Position, Walker.Position) < Near) _seen.Add(animal.Transform.Position);
    }

    private bool IsInTheWay(Vector3 root)
    {
        foreach (var one in _seen)
            if (MathF.Abs(root.X - one.X) < Aside && root.Z - one.Z is > -Before and < Behind) return true;
        return false;
    }

    private sealed class Flower(Transform look, Vector3 root, Vector3 size)
    {
        public Transform Look => look;
        public Vector3 Root => root;
        public Vector3 Size => size;
        public float Height { get; set; } = 1;
    }
}
