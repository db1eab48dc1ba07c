namespace Quandrel.RampartRaise;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>The pieces on his back: from the ground, into a fort, and back to the ground when he is hit.</summary>
public sealed partial class RampartRaiseCharacter
{
    private const float JumpHeight = 2, LiftSeconds = .5f, SettleSeconds = .5f, BetweenDeposits = .07f, BetweenDrops = .1f;
    private const float Push = .5f, GrowSeconds = .5f, RestSeconds = 1;
    private static readonly Vector3 Settle = new(.2f);

    /// <summary>From the lowest to the highest.</summary>
    public List<Liftable> _liftables = [];
    public required Transform _stackParent;
    public float _stackOffset = .4f, _stackRowOffset = .2f;

    /// <summary>So many lie side by side.</summary>
    public int _stackRows = 1;
    public Vector3 _stackScale = Vector3.One;

    /// <summary>The building sites at which he stands, his own and others'.</summary>
    private readonly List<Collector> _sites = [];
    private bool _isUnloading;

    /// <summary>Drops the highest pieces, one after the other.</summary>
    public void DropFromPile(int amount)
    {
        int count = Math.Min(amount, _liftables.Count);
        for (int i = 0; i < count; i++) DropLiftable(TakeTop(), i * BetweenDrops, DestroyToken).Forget();
    }

    private void LiftLiftable(Liftable liftable)
    {
        liftable.ReadyToLift = false;
        if (_engine != null) _engine.LevelLiftables.Remove(liftable);
        foreach (var collider in liftable.Object.GetAllInChildren<Collider>()) collider.Enabled = false;
        if (liftable.Get<Body>() is { } body) body.IsKinematic = true;
        int index = _liftables.Count;
        _liftables.Add(liftable);
        liftable.Object.SetParent(_stackParent.Object);
        var place = liftable.Transform;
        place.KillTweens();
        var seat = new Vector3(_stackRowOffset * (index % _stackRows), _stackOffset * (index / _stackRows), 0);
        Tweens.Sequence().Append(place.TweenLocalJump(seat, JumpHeight, LiftSeconds))
            .Join(liftable.ModelRotator.TweenLocalRotate(Vector3.Zero, LiftSeconds))
            .Join(place.TweenLocalRotate(Vector3.Zero, LiftSeconds)).Join(place.TweenScale(_stackScale, LiftSeconds).Ease(Ease.InQuad))
            .Append(place.TweenPunchScale(Settle, SettleSeconds, 2, .5f)).For(place);
    }

    /// <summary>Hands over piece after piece, as long as he stands there and there is room.</summary>
    private async Task Deposit(Collector collector, CancellationToken ct)
    {
        var fort = collector.MyFort!;
        if (fort.FreeForAll)
        {
            fort.SetupID(Id);
            fort.FreeForAll = false;
        }

        _isUnloading = true;
        while (_sites.Contains(collector) && collector != null && _liftables.Count > 0 && collector.CanBeFilled(_liftables[^1]))
        {
            collector.Deposit(TakeTop());
            await Wait.Seconds(BetweenDeposits, ct);
        }

        _isUnloading = false;
    }

    /// <summary>Who was there already when he picked something up, or made up his mind, need not leave and come back.</summary>
    protected override void OnUpdate()
    {
        if (_sites.Count == 0) return;
        _sites.RemoveAll(static site => site == null);
        if (_isUnloading || !Alive || _liftables.Count == 0 || Tweens.IsTweening(_liftables[^1].Transform)) return;
        var next = _sites.Find(site => site.MyFort!.Welcomes(Id) && WantsToBuild(site.MyFort));
        if (next != null) Deposit(next, DestroyToken).Forget();
    }

    private bool WantsToBuild(RampartRaiseFort fort) => !IsNPC || _targetFort == fort;

    private Liftable TakeTop()
    {
        var top = _liftables[^1];
        _liftables.RemoveAt(_liftables.Count - 1);
        return top;
    }

    private async Task DropLiftable(Liftable liftable, float delay, CancellationToken ct)
    {
        await Wait.Seconds(delay, ct);
        var place = liftable.Transform;
        place.KillTweens();
        liftable.Object.SetParent(null);
        if (liftable.Get<BoxCollider>() is { } box) box.Enabled = true;
        if (liftable.Get<Body>() is { } body)
        {
            body.IsKinematic = false;
            body.AddImpulse(Transform.Forward * -Push);
        }

        place.TweenScale(1, GrowSeconds);
        await Wait.Seconds(RestSeconds, ct);
        if (liftable.Get<SphereCollider>() is { } reach) reach.Enabled = true;
        liftable.ReadyToLift = true;
    }
}
