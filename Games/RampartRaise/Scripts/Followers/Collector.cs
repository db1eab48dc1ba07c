namespace Quandrel.Followers;

using System.Numerics;
using Quandrel.RampartRaise;
using Quandrel.Runtime;

/// <summary>
/// Takes what is carried to it. One kind swallows things and pays with new ones or with new people; the other gathers building parts until
/// it has enough for a block.
/// </summary>
public sealed class Collector : Component
{
    private const float JumpHeight = 4, JumpSeconds = .6f, LevelSeconds = .3f, FitSeconds = .5f, Swallowed = .3f, SwallowSeconds = 1;
    private const float PunchSeconds = .3f, CoinSpread = .5f, BetweenCoins = .05f, CoinsAfter = .5f, RewardsAfter = .3f;
    private static readonly Vector3 Punch = new(.2f, -.2f, .2f);

    /// <summary>What it pays with.</summary>
    public Template? RewardTemplate;

    /// <summary>Who comes so near to this place lets go.</summary>
    public required Transform CollectionArea;
    public float CollectionDistance = 1;

    /// <summary>Where things go in, and rewards come out.</summary>
    public Transform? CollectionPoint;

    /// <summary>For building parts, and for nothing else.</summary>
    public bool Construction;

    /// <summary>One for each part that the block takes.</summary>
    public List<Transform> ConstructionSlots = [];
    public Construction? MyConstruction;
    public RampartRaiseFort? MyFort;
    public int _constructionRewardAmount = 2;
    public Template? _depositEffect, _buildPieceEffect;
    public int _amountOfDepositsPerCoin = 3, _completeCoinRewardAmount = 5;

    private int _currentSlotIndex, _completedSlotIndex, _queuedSlotIndex;

    /// <summary>Something has gone in: a thing, or the next part.</summary>
    public event Action? Deposited;

    /// <summary>How many parts are here or on their way through the air.</summary>
    public int Parts => _completedSlotIndex;

    private bool IsPlayers => MyFort != null && MyFort.Id == 0;

    /// <summary>Whether it would take this. If so, a building site keeps a place for it.</summary>
    public bool CanBeFilled(Liftable liftable)
    {
        if (!Construction) return !liftable.ConstructionPart;
        if (!liftable.ConstructionPart || _queuedSlotIndex >= ConstructionSlots.Count) return false;
        _queuedSlotIndex++;
        return true;
    }

    public void Deposit(Liftable liftable)
    {
        if (!Construction) Swallow(liftable);
        else if (_currentSlotIndex < ConstructionSlots.Count) AddPart(liftable);
        Deposited?.Invoke();
    }

    /// <summary>It is given up, with all that lies in it.</summary>
    public void Die()
    {
        _buildPieceEffect?.Create(Transform.Position, Quaternion.Identity);
        Object.Destroy();
    }

    protected override void OnStarted()
    {
        if (Construction && FollowersEngine.Exists(out var engine)) engine.CurrentCostruction = this;
    }

    private void AddPart(Liftable part)
    {
        if (++_completedSlotIndex == ConstructionSlots.Count) Complete();
        var (model, slot) = (part.Model, ConstructionSlots[_currentSlotIndex++]);
        model.Object.SetParent(Object);
        model.TweenRotate(slot.Rotation, LevelSeconds);
        model.TweenScale(Transform.LocalScale.X, FitSeconds);
        model.TweenJump(slot.Position, JumpHeight, JumpSeconds).OnComplete(() =>
        {
            _buildPieceEffect?.Create(model.Position, model.Rotation);
            model.TweenPunchScale(Punch, PunchSeconds, 1, .2f);
        });
        PayForPart(slot.Position);
        part.Object.Destroy();
    }

    /// <summary>The fort counts, since every block has a collector of its own, and a full one is gone before its last parts have landed.</summary>
    private void PayForPart(Vector3 landing)
    {
        if (!IsPlayers || ++MyFort!._depositCountForCoints < _amountOfDepositsPerCoin) return;
        MyFort._depositCountForCoints = 0;
        if (GenericCoinUI.Exists(out var coins)) coins.AddCoinFromWorld(landing, 1, 0, BetweenCoins, JumpSeconds);
    }

    private void Complete()
    {
        if (IsPlayers && GenericCoinUI.Exists(out var coins))
            coins.AddCoinFromWorld(Transform.Position, _completeCoinRewardAmount, CoinSpread, BetweenCoins, CoinsAfter);
        if (MyConstruction != null)
        {
            if (RewardTemplate is { } reward && FollowersEngine.Exists(out var engine))
                engine.CreateRewards(reward, Transform.Position, MyConstruction.Transform.Position, _constructionRewardAmount, RewardsAfter);
            MyConstruction.CollectorComplete(delay: true);
        }

        if (MyFort != null) MyFort.CollectorComplete(delay: true);
    }

    private void Swallow(Liftable liftable)
    {
        var point = CollectionPoint ?? Transform;
        liftable.Model.TweenJump(point.Position, JumpHeight, JumpSeconds).OnComplete(() =>
            _depositEffect?.Create(Transform.Position, Quaternion.Identity));
        liftable.Model.TweenScale(Swallowed, SwallowSeconds).OnComplete(() =>
        {
            if (RewardTemplate is { } reward && FollowersEngine.Exists(out var engine))
                engine.CreateRewards(reward, point.Position, Transform.Position, liftable.Value, 0);
            liftable.Object.Destroy();
        });
    }
}
