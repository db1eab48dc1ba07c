namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A piece on the board. Its fields tell what it is: land, a container, the seat of a villager, a house, or an item, of which equal ones become
/// something better together.
/// </summary>
public sealed partial class VillageFuseBlock : Component
{
    private const int DEFAULT_REQUIREMENT = 5, DEFAULT_REWARD = 1;

    /// <summary>Its cell; y grows upwards.</summary>
    public Vector3Int Coordinates;

    /// <summary>The line that it belongs to.</summary>
    public string ID = "";

    /// <summary>How far it is in its line, from 0.</summary>
    public int Level;

    /// <summary>How many more than one it holds.</summary>
    public int StackCount;

    public bool Ground;

    /// <summary>Land that still lies below the water.</summary>
    public bool Sunken;

    /// <summary>The player level that raises this land.</summary>
    public int UnlockLevel;

    /// <summary>The house that it has become.</summary>
    public VillageFuseBlockHouse? House;

    /// <summary>By level; they repeat.</summary>
    public int[] _levelUpRequirements = [];

    /// <summary>Tokens for each level that is reached.</summary>
    public int[] _leveUpXPRewards = [];

    /// <summary>What it looks like at each level. The last look stays.</summary>
    public Template[] _levelVisuals = [];

    /// <summary>Lets the whole of it flash.</summary>
    public Coat? _additiveMaterial;
    public ClipPlayer? _animation;
    public Animator? _animator;
    public Collider? _collider;
    public Label? _unlockLevelText;
    public Label? _debugUnlockLevelText;
    public SceneObject? _premiumIndicator;

    /// <summary>What a container gives.</summary>
    public Template<VillageFuseBlock>? ContainerContent;
    public int ContainerContentCount;
    public int ContainerContentLevel;

    /// <summary>Who sits on it.</summary>
    public VillageFuseCharacter? Character;
    public VirtualCamera? CloseUpCamera;

    /// <summary>Touches pass over it.</summary>
    public bool NonInteractable;

    private VillageFuseItemInfoBar? _infoBar;
    private bool _infobarExpanded;
    private SceneObject? _shownVisual;
    private int _shownLevel = -1;

    public VillageFuseEngine? Engine { get; set; }

    /// <summary>Units that are on their way here already.</summary>
    public int UnitsOnTheWay { get; set; }

    /// <summary>On its way into another one.</summary>
    public bool IsFlying { get; set; }

    public int AmountToLevelUp => GetLevelUpRequirement() - StackCount;

    /// <summary>The look of its present level.</summary>
    public SceneObject? ShownVisual => _shownVisual;

    public int GetLevelUpRequirement() =>
        _levelUpRequirements.Length > 0 ? _levelUpRequirements[Level % _levelUpRequirements.Length] : DEFAULT_REQUIREMENT;

    public Template GetLevelVisual() => _levelVisuals[Level];

    public bool CanTakeBlock(VillageFuseBlock block) => block != this && block.ID == ID && block.Level == Level;

    public void IncreaseStack(int amount)
    {
        StackCount += amount;
        if (StackCount >= GetLevelUpRequirement()) LevelUp();
        UpdateInfoBar();
        Flash();
    }

    public void LevelUp()
    {
        Level++;
        StackCount = 0;
        UpdateVisuals();
        HideInfoBar(true);
        RestoreScale(DestroyToken).Forget();
        if (Engine != null) Engine.BlockLeveledUp(this, Level <= _leveUpXPRewards.Length ? _leveUpXPRewards[Level - 1] : DEFAULT_REWARD);
    }

    /// <summary>Shows the look of its level, becomes a house with it, and tells land how far it is.</summary>
    public void UpdateVisuals()
    {
        int shown = Math.Min(Level, _levelVisuals.Length - 1);
        if (shown >= 0 && shown != _shownLevel) Show(shown);
        if (_animator == null || Engine == null) return;
        _animator.Set("Sunken", Sunken);
        if (UnlockLevel == Engine.PlayerLevel + 1)
        {
            if (_unlockLevelText != null) _unlockLevelText.SetNumber(UnlockLevel);
            _animator.Set("Upcoming", true);
        }

        if (Engine.PlayerLevel >= UnlockLevel) _animator.Set("Ready To Raise", true);
    }

    /// <summary>Lifts land out of the water, with all that lies on it.</summary>
    public void RaiseBlock()
    {
        Sunken = false;
        UpdateVisuals();
        if (Engine == null) return;
        Engine.CheckIfBlockIsTargetBlock(this);
        Engine.Tell(BoardMoment.LandRaised, this);
        if (Engine.GetBlock(Coordinates + VillageFuseEngine.Up, false) is { } above) Engine.Reveal(above);
    }

    public void SetAsPremiumContainer()
    {
        if (_premiumIndicator != null) _premiumIndicator.SetActive(true);
        ContainerContentLevel = 1;
    }

    public void ShowAsTargetBlock()
    {
        if (_animator != null) _animator.Set("Target", true);
    }

    /// <summary>For those who lay out the board.</summary>
    public void ShowUnlockLevelNumbers()
    {
        if (_debugUnlockLevelText == null) return;
        _debugUnlockLevelText.SetNumber(UnlockLevel);
        _debugUnlockLevelText.Object.SetActive(true);
        Object.Name = "Block Ground Level " + UnlockLevel;
    }

    public void HideUnlockLevelNumbers()
    {
        if (_debugUnlockLevelText != null) _debugUnlockLevelText.Object.SetActive(false);
    }

    protected override void OnStarted()
    {
        HideUnlockLevelNumbers();
        UpdateVisuals();
    }

    protected override void OnDestroyed() => Transform.KillTweens();

    private void Show(int level)
    {
        if (_shownVisual != null) _shownVisual.Destroy();
        _shownVisual = _levelVisuals[level].Create(Object);
        _shownLevel = level;
        if (House != null || Engine == null || _shownVisual.Get<VillageFuseBlockHouse>() is not { } house) return;
        House = house;
        house.SetUp(Engine, generateCoins: !Engine._tapToBuildMode);
        Engine.CheckHouseBlocks();
    }
}
