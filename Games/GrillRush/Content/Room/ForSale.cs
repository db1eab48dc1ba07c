namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.GrillRush.Animations;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Tutorial;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Something that the player buys: a spot to pay at, then the thing itself, which pops up part by part; later a second spot for its upgrades.
/// All places but its own are seen from there.
/// </summary>
internal sealed class ForSale(string id, Vector3 place)
{
    /// <summary>What is seen of it. Each is one that pops up.</summary>
    public SceneObject[] Looks { get; init; } = [];

    /// <summary>What it does: piles, trays, places to work.</summary>
    public SceneObject[] Works { get; init; } = [];

    /// <summary>What one bumps into.</summary>
    public Collider[] Solids { get; init; } = [];

    /// <summary>What stands there until it is bought.</summary>
    public Func<SceneObject>? Before { get; init; }

    public Vector3 PayAt { get; init; }

    /// <summary>Over the likeness of what is for sale.</summary>
    public float ArrowHeight { get; init; } = 2.5f;

    /// <summary>Where one brings things, or takes them, once it is there, if that is not where it is paid.</summary>
    public Vector3? UseAt { get; init; }

    /// <summary>From there to where the arrow hangs, if it would else hang over nothing: one can't see the floor behind a counter.</summary>
    public Vector3 ArrowAside { get; init; }

    /// <summary>Where the player is put who stands in the way of what comes up.</summary>
    public Vector3 StepAside { get; init; } = new(0, 0, -1.9f);

    public required SceneObject Preview { get; init; }

    /// <summary>Parts of the unlocked thing itself, such as a counter.</summary>
    public Component[] Parts { get; init; } = [];

    public Vector3 UpgradeAt { get; init; }

    /// <summary>The interval of its station by level, in milliseconds; none for what has no upgrades.</summary>
    public int[]? Intervals { get; init; }

    public SceneObject? UpgradeSign { get; init; }

    /// <summary>Upgrades are paid on the ground alone, not before it: people stand there for other things.</summary>
    public bool IsPaidOnGroundOnly { get; init; }

    public SceneObject Build()
    {
        var looks = new SceneObject("Looks") { Looks };
        var solids = new SceneObject("Solid") { };
        foreach (var solid in Solids) solids.Add(solid);
        var aside = new SceneObject("Aside", StepAside);
        var unlocked = new SceneObject("Unlocked", active: false) { looks, Works, solids };
        foreach (var part in Parts) unlocked.Add(part);
        var locked = new SceneObject("For Sale", active: false) { Spots.Pay("Pay", PayAt, out var pay, Preview) };
        if (Before is not null) locked.Add(Before());
        var hidden = Before is null ? null : new SceneObject("Before") { Before() };

        var item = new UnlockeableItemBehaviour
        {
            _unlockName = id, _unlockedContent = unlocked, _lockedContent = locked, _whileHiddenContent = hidden
        };
        var dust = new Particles { Style = Inauguration.Dust };
        var marker = Spots.Marker(PayAt, ArrowHeight, hasGround: false);
        var built = new SceneObject(id, place)
        {
            item, new UnlockBehaviour { _unlockItem = item, _unlockUIBehaviour = pay, _upgradeAnimationRoot = looks.Transform },
            new UnlockAnimationBehaviour { _items = [.. Looks], _colliders = [.. Solids], _targetTransformForPlayer = aside.Transform },
            new WaypointGuideTarget { _marker = marker.Transform }, new TutorialWaypointBehaviour(), dust,
            new Inauguration { Item = item, Cloud = dust }, unlocked, locked, aside, marker,
        };
        if (UseAt is { } use) built.Add(new ArrowMover { _item = item, _arrow = marker.Transform, _use = use, _aside = ArrowAside });
        if (hidden != null) built.Add(hidden);
        if (Intervals is not null)
        {
            built.Add(Spots.Pay("Upgrade", UpgradeAt, out var upgrade, null, UpgradeSign, 0.62f, active: false, IsPaidOnGroundOnly));
            built.Add(new UpgradeableItemBehaviour { _upgradeUIBehaviour = upgrade, _speedUpgradesInMilliseconds = Intervals });
        }

        return built;
    }
}
