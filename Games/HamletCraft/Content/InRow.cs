namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Those who stand or work on one piece of land form a row across our view, so that nobody hides another. Whoever finds no room there is at home.
/// </summary>
internal sealed class InRow : Component
{
    private const float Apart = .41f, Back = .12f, Pace = 7;
    private const int Most = 3;

    private Vector3 aside;
    private float size, share = 1;

    public required Animator Animator { get; init; }
    public required Transform Figure { get; init; }

    private static List<InRow> Villagers => World.Current.Get<List<InRow>>();

    private (int X, int Z) Land => ((int)MathF.Round(Transform.Position.X), (int)MathF.Round(Transform.Position.Z));

    private bool IsOnHisWay => Animator.IsOn(HamletCraftCharacter.MOVING) || Tweens.IsTweening(Transform);

    protected override void OnCreated() => size = Figure.LocalScale.X;

    protected override void OnEnabled() => Villagers.Add(this);

    protected override void OnDisabled() => Villagers.Remove(this);

    protected override void OnUpdate()
    {
        var (number, count) = FindPlace();
        Vector3 wanted = default;
        if (count > 1)
        {
            var camera = Stage.Current.Camera;
            Vector3 right = (camera.Right with { Y = 0 }).Direction(), ahead = (camera.Forward with { Y = 0 }).Direction();
            var middle = new Vector3(Land.X, Transform.Position.Y, Land.Z) - Transform.Position;
            wanted = middle + right * (Apart * (number - (count - 1) / 2f)) + ahead * Back;
        }

        aside = aside.Nearing(wanted, Pace);
        share = share.Nearing(number < Most ? 1 : 0, Pace);
        Figure.LocalPosition = Transform.ToLocalDirection(aside);
        Figure.LocalScale = new(size * share);
    }

    /// <summary>Which one he is of how many.</summary>
    private (int Number, int Count) FindPlace()
    {
        if (IsOnHisWay) return (0, 1);
        int number = 0, count = 0;
        foreach (var villager in Villagers)
        {
            if (villager.Land != Land || villager.IsOnHisWay) continue;
            if (villager == this) number = count;
            count++;
        }

        return (number, Math.Min(count, Most));
    }
}
