namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Keeps its place in the picture around the village: the larger that is, the farther out it lies. It is gone as long as somebody builds or rafts
/// close by, or a house or a prize hides it, and comes at its own hour of the day if it has one.
/// </summary>
public sealed class MakingWay : Component
{
    private const float Goes = 5, Comes = 20, RaftRoom = .95f;

    /// <summary>So far to either side a house hides what is behind it, and so far behind it for each storey.</summary>
    private const float HiddenAside = .75f, HiddenBehind = 1.9f;

    /// <summary>So far before the first land the prize and its keys lie.</summary>
    private const float BelowPrize = 1.6f;

    /// <summary>As the village is first seen: nothing comes and goes because somebody turns it.</summary>
    private static readonly Vector2 Ahead =
        new(MathF.Sin(VillageView.FirstHeading * MathF.PI / 180), MathF.Cos(VillageView.FirstHeading * MathF.PI / 180));

    private float _size, _share;
    private Vector3 _home;
    private Foreman? _foreman;
    private VillageView? _view;

    public required HamletCraftEngine Engine { get; init; }

    /// <summary>How near land may come.</summary>
    public float Room { get; init; } = 1.1f;

    /// <summary>How much farther to either side a house would hide a part of it.</summary>
    public float Wide { get; init; }

    /// <summary>The hour of those villages where it is; none for all.</summary>
    public int? Hour { get; init; }

    /// <summary>Whether it comes only when people live here.</summary>
    public bool ComesToPeople { get; init; }

    /// <summary>Whether it stays where it is, however large the village grows.</summary>
    public bool StaysPut { get; init; }

    protected override void OnCreated() => (_size, _home) = (Transform.LocalScale.X, Transform.Position);

    protected override void OnStarted()
    {
        _foreman = Scenes.Find<Foreman>();
        _view = Scenes.Find<VillageView>();
        Settle();
        _share = IsFree() ? 1 : 0;
    }

    protected override void OnUpdate()
    {
        bool isFree = IsFree();
        _share = _share.Nearing(isFree ? 1 : 0, isFree ? Comes : Goes);
        Transform.LocalScale = new(_size * _share * Settle());
    }

    /// <summary>How much larger it is there than at home: far out it would be lost.</summary>
    private float Settle()
    {
        if (StaysPut || _view == null) return 1;
        Transform.Position = (_view.Middle + _home * _view.Spread) with { Y = _home.Y };
        return MathF.Sqrt(_view.Spread);
    }

    private bool IsFree()
    {
        if (Hour is { } hour && hour != VillageLight.HourOf(Engine.LevelIndex)) return false;
        if (ComesToPeople && !Engine.LevelBlocks.Exists(static block => block.Coordinates.Y > 0)) return false;
        var place = new Vector2(Transform.Position.X, Transform.Position.Z);
        if (_view != null && _view.IsRewarded && Vector2.Dot(place, Ahead) < -BelowPrize) return false;
        if (_foreman != null && Vector2.Distance(place, new(_foreman.Transform.Position.X, _foreman.Transform.Position.Z)) < RaftRoom) return false;
        foreach (var block in Engine.LevelBlocks)
        {
            var away = place - new Vector2(block.Coordinates.X, block.Coordinates.Z);
            if (away.Length() < Room || IsHidden(away, block.Coordinates.Y)) return false;
        }

        return true;
    }

    private bool IsHidden(Vector2 away, int storeys)
    {
        float behind = Vector2.Dot(away, Ahead), aside = MathF.Abs(away.X * Ahead.Y - away.Y * Ahead.X);
        return aside < HiddenAside + Wide && behind > 0 && behind < storeys * HiddenBehind;
    }
}
