namespace Quandrel.Followers;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// Knows everybody in the crowd and everything that can be carried, and sends the nearest free ones. The player taps things, or walks
/// up to them with the crowd behind him.
/// </summary>
public sealed partial class FollowersEngine : SingletonBehaviour<FollowersEngine>
{
    private static readonly Vector3 Hop = new(0, .3f, 0), Squash = new(.2f, -.2f, .2f);

    /// <summary>Those who neither carry nor run to something.</summary>
    public List<Follower> _availableFollowers = [];
    public List<Follower> _followers = [];
    public Template<LiftableUI>? LiftableUITemplate;
    public Canvas? MainCanvas;
    public Label? _followerCountText, _followerAvailableText;

    /// <summary>Whom the crowd follows when he walks.</summary>
    public Transform? PlayerTransform;
    public Template<Follower>? FollowerTemplate;
    public Collider[] PlayerColliders = [];

    /// <summary>What nobody has been sent to yet.</summary>
    public List<Liftable> Liftables = [];
    public SceneObject? _joystick;
    public bool JoystickMode;

    /// <summary>Where tapped things go.</summary>
    public Collector? Shredder;

    /// <summary>Where the next block is built.</summary>
    public Collector? CurrentCostruction;

    /// <summary>The layers of what can be tapped, as bits.</summary>
    public int _liftableLayer = Layers.Pickable;

    /// <summary>Whoever is free sees to building parts by himself.</summary>
    public bool CollectConstructionParts;

    private Sequence? _tweenSequence;

    /// <summary>Sends the nearest, if there are enough of them.</summary>
    public bool LiftObject(Liftable liftable)
    {
        if (_availableFollowers.Count < liftable.LiftSlots.Count) return false;
        liftable.ReadyToLift = false;
        var place = Flat(liftable);
        _availableFollowers = [.. _availableFollowers.OrderBy(follower => Vector2.Distance(Flat(follower), place))];
        for (int i = 0; i < liftable.LiftSlots.Count; i++) _availableFollowers[i].GoToLiftPoint(liftable.LiftSlots[i], liftable);
        _availableFollowers.RemoveRange(0, liftable.LiftSlots.Count);
        UpdateUI();
        return true;

        static Vector2 Flat(Component thing) => new(thing.Transform.Position.X, thing.Transform.Position.Y);
    }

    /// <summary>With him there may be enough for what the player has touched all along.</summary>
    public void AddFollower(Follower follower)
    {
        _followers.Add(follower);
        FollowerAvailable(follower);
        TogglePlayerColliders();
    }

    public void FollowerAvailable(Follower follower)
    {
        _availableFollowers.Add(follower);
        UpdateUI();
    }

    /// <summary>Sends whoever is free to the building parts that lie about.</summary>
    public void TryToCollectCostructionParts()
    {
        if (!CollectConstructionParts) return;
        for (int i = 0; i < Liftables.Count; i++)
            if (Liftables[i].ConstructionPart) Liftables[i].TryToLift();
    }

    /// <summary>What touches the player touches him anew.</summary>
    public void TogglePlayerColliders()
    {
        foreach (var collider in PlayerColliders)
        {
            collider.Enabled = false;
            collider.Enabled = true;
        }
    }

    protected override void OnStarted()
    {
        if (!JoystickMode)
        {
            if (PlayerColliders.Length > 0) PlayerColliders[0].Object.SetActive(false);
            if (_joystick != null) _joystick.SetActive(false);
            if (Manager.Exists(out var manager) && manager.Object.IsActive) manager.Object.Destroy();      // one that sleeps is in nobody's way
        }

        foreach (var liftable in Scenes.FindAll<Liftable>()) liftable.Activate();
        foreach (var follower in Scenes.FindAll<Follower>()) follower.Activate();
    }

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.A))
        {
            CollectConstructionParts = !CollectConstructionParts;
            TryToCollectCostructionParts();
        }

        if (!JoystickMode && Input.Pointer.IsReleased && !Input.IsOverElement(Input.Pointer.Position)) Tap(Input.Pointer.Position);
    }

    private void Tap(Vector2 pixel)
    {
        var ray = Stage.Current.ScreenRay(pixel);
        if (!Physics.Raycast(ray.Origin, ray.Direction, out var hit, layers: _liftableLayer, triggers: true)
            || !hit.Object.TryGet<Liftable>(out var liftable)) return;
        if (liftable.ReadyToLift)       // what still falls would stay in the air
        {
            _tweenSequence?.Complete();
            var place = liftable.Transform;
            _tweenSequence = Tweens.Sequence().Append(place.TweenPunchPosition(Hop, .3f, 1, 1))
                .Insert(.1f, place.TweenPunchScale(Squash, .3f, 1, .2f)).For(place);
        }

        liftable.TryToLift();
    }

    private void UpdateUI()
    {
        if (_followerCountText != null) _followerCountText.SetNumber(_followers.Count);
        if (_followerAvailableText != null) _followerAvailableText.SetNumber(_availableFollowers.Count);
        UpdateLiftablesUI();
    }

    private void UpdateLiftablesUI()
    {
        foreach (var liftable in Liftables)
        {
            if (liftable.MyLiftableUI == null) continue;
            if (_availableFollowers.Count < liftable.LiftSlots.Count) liftable.MyLiftableUI.ShowNegativeNumber();
            else liftable.MyLiftableUI.ShowPositiveNumber();
        }
    }
}
