namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Feeds the nearest storage within two cells: what it throws there saves some of the time that the next piece needs.</summary>
public sealed class ResourceBooster : Item
{
    private const float ThrowHeight = 1.5f, ThrowSeconds = .6f, ReplayPause = .1f;

    private static readonly Vector3 ThrowPunch = new(.2f, -.2f, .2f);

    /// <summary>Seconds from one boost to the next.</summary>
    public float generationTime = 4;

    /// <summary>Seconds that one boost saves.</summary>
    public float boostAmount = 1;

    /// <summary>So many boosts at most are made up for after an absence.</summary>
    public int maxBoosterStorage = 50;
    public ResourceStorage? storageToBoost;
    public required Template boostTemplate;
    public float time;
    public Tween? tween;

    public override void Initialize() =>
        storageToBoost = GridManager.Exists(out var grid) && grid.GetNearesItemToBoost(this, null) is { } fed ? fed.resourceStorage : null;

    public void Boost()
    {
        if (storageToBoost == null || storageToBoost.Full() || !Object.IsActive) return;
        var fed = storageToBoost;
        tween?.Complete();
        tween = Transform.TweenPunchScale(ThrowPunch, .3f, vibrato: 1, elasticity: .2f);
        var boost = boostTemplate.Create(Transform.Position, Quaternion.Identity);
        boost.Transform.TweenJump(fed.NewResourcePosition(), ThrowHeight, ThrowSeconds).OnComplete(() =>
        {
            if (fed != null) fed.Boost(boostAmount);
            boost.Destroy();
        });
    }

    /// <summary>Makes up for the boosts of an absence.</summary>
    public async Task AddBoostByTime(float time)
    {
        int missed = (int)Math.Clamp(time / generationTime, 0, maxBoosterStorage);
        for (int i = 0; i < missed; i++)
        {
            await Wait.Seconds(ReplayPause, DestroyToken);
            Boost();
        }
    }

    protected override void OnStarted() => time = Dice.Value;

    protected override void OnUpdate()
    {
        if (storageToBoost == null) return;
        time += Clock.Delta;
        if (time < generationTime || GridManager.Exists(out var grid) && grid.draggedItem != null) return;
        time = 0;
        Boost();
    }
}
