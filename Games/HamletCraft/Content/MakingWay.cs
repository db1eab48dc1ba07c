namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Floats about as long as nobody builds or rafts close by, and at its own hour of the day if it has one.</summary>
public sealed class MakingWay : Component
{
    private const float Pace = 5, RaftRoom = .95f;

    private float _size, _share = 1;
    private Foreman? _foreman;

    public required HamletCraftEngine Engine { get; init; }

    /// <summary>How near land may come.</summary>
    public float Room { get; init; } = 1.3f;

    /// <summary>The hour of those villages where it is; none for all.</summary>
    public int? Hour { get; init; }

    protected override void OnCreated() => _size = Transform.LocalScale.X;

    protected override void OnStarted() => _foreman = Scenes.Find<Foreman>();

    protected override void OnUpdate()
    {
        _share = _share.Nearing(IsFree() ? 1 : 0, Pace);
        Transform.LocalScale = new(_size * _share);
    }

    private bool IsFree()
    {
        if (Hour is { } hour && hour != VillageLight.HourOf(Engine.LevelIndex)) return false;
        var place = new Vector2(Transform.Position.X, Transform.Position.Z);
        if (_foreman != null && Vector2.Distance(place, new(_foreman.Transform.Position.X, _foreman.Transform.Position.Z)) < RaftRoom) return false;
        foreach (var block in Engine.LevelBlocks)
            if (Vector2.Distance(place, new(block.Coordinates.X, block.Coordinates.Z)) < Room) return false;
        return true;
    }
}
