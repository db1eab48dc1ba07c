namespace Quandrel.HamletCraft;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Hats;
using Quandrel.Runtime;

/// <summary>Who lives in the village, the fields they work, and the coins they bring.</summary>
public sealed partial class HamletCraftEngine
{
    private const string HatSlot = "Prop Slot";
    private const float WayOut = 1, LandTop = .5f, IdleCoin = .5f, FarmCoin = 1, FishPause = 1;
    private const int MostFish = 6;

    /// <summary>The oldest first: he wears the player's hat.</summary>
    private readonly List<HamletCraftCharacter> _characters = [];

    /// <summary>Land that somebody is on his way to.</summary>
    private readonly List<Block> _reservedFarmingBlocks = [];

    private readonly List<Fish> _fishes = [];
    private SceneObject? _hat;
    private int _characterCount;

    /// <summary>Lets a villager leave a house.</summary>
    /// <param name="nextPos">Where he stops, and is on his own from then on.</param>
    public HamletCraftCharacter CreateCharacter(Vector3 pos, Vector3 nextPos, bool lookAtNextPos)
    {
        var villager = _characterTemplate.Create(pos, Quaternion.Identity);
        _characters.Add(villager);
        if (_characters.Count == 1) SetHatToVillager();
        villager.Setup(this);
        if (lookAtNextPos) villager.Transform.LookAt(nextPos with { Y = pos.Y });
        villager.Transform.TweenMove(nextPos, WayOut).OnComplete(villager.StartCraracter);
        return villager;
    }

    /// <summary>One more is shown on the screen.</summary>
    public void AddCharacter()
    {
        _characterCount++;
        UpdateUI();
    }

    public void RemoveCharacter(HamletCraftCharacter character)
    {
        bool hasHat = _hat != null && _characters.Count > 0 && _characters[0] == character;
        if (hasHat)
        {
            _hat!.SetParent(Object);
            _hat.SetActive(false);
        }

        _characters.Remove(character);
        _characterCount--;
        character.RemoveCharacter();
        UpdateUI();
        if (hasHat) SetHatToVillager();
    }

    /// <summary>The field on the land there, founded now if need be. None where no further hand is wanted.</summary>
    public Farm? RequestFarm(Vector3 position)
    {
        var block = _phase == Phase.Complete ? null : GetBlock(_grid.CellAt(position with { Y = Transform.Position.Y }));
        if (block == null || block.BlockAbove != null || (Settings.NoFarmsNextToBuildings && !block.CanFarm)) return null;
        if (block.MyFarm != null) return block.MyFarm.CanJoinHarvest() ? block.MyFarm : null;
        var farm = _farmTemplate.Create(block.Object);
        block.MyFarm = farm;
        farm.Setup(block, this);
        _reservedFarmingBlocks.Clear();
        CheckTaskProgress();
        return farm;
    }

    /// <summary>Free land for a new field; from now on it is kept for who asked.</summary>
    public Block? GetClosestFarmableBlock(Vector3 startPosition)
    {
        var land = Closest(startPosition, 0, block => block.MyFarm == null && !_reservedFarmingBlocks.Contains(block)
            && (!Settings.NoFarmsNextToBuildings || block.CanFarm));
        if (land != null) _reservedFarmingBlocks.Add(land);
        return land;
    }

    public Block? GetClosestWalkableBlock(Vector3 startPosition) => Closest(startPosition, LandTop, static _ => true);

    public void AddCoinFromFarm(Vector3 startPosition) => SendCoin(startPosition, Settings.FarmCoinReward, FarmCoin);

    public void AddCoinFromIdleVillager(Vector3 startPosition) => SendCoin(startPosition, Settings.VillagetIdleReward, IdleCoin);

    /// <param name="saveCoins">Whether whoever runs the game has to store them.</param>
    public void ChangeCoinCount(int amount, bool saveCoins)
    {
        if (_phase == Phase.Complete) return;     // the purse of the next level is counted already
        _coinCount = (int)Math.Min((long)_coinCount + amount, int.MaxValue);
        UpdateUI();
        if (saveCoins) CoinsAdded?.Invoke(amount);
    }

    public async Task InitializeHats(IHatConfig hatConfig, CancellationToken ct)
    {
        var hat = await hatConfig.Template.LoadSceneObjectAsTask(ct);
        DestroyToken.Register(hat.Dispose);
        foreach (var template in hat.Asset)
        {
            _hat = template.Create(Object);
            _hat.SetActive(false);
        }

        SetHatToVillager();
    }

    private void SetHatToVillager()
    {
        if (_hat == null || _characters.Count == 0 || _characters[0] == null) return;
        var slot = _characters[0].Object.FindDeep(HatSlot);
        if (slot == null) return;
        _hat.SetParent(slot, keepWorld: false);
        (_hat.Transform.LocalPosition, _hat.Transform.LocalScale, _hat.Transform.LocalRotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);
        _hat.SetActive(true);
    }

    /// <summary>Land without a house, the nearest first; of two that are as near, the older one.</summary>
    private Block? Closest(Vector3 start, float raised, Predicate<Block> isWanted)
    {
        Block? closest = null;
        float nearest = float.MaxValue;
        foreach (var block in Blocks)
        {
            if (block.Coordinates.Y != 0 || block.BlockAbove != null || !isWanted(block)) continue;
            float distance = Vector3.Distance(start, block.Transform.Position + new Vector3(0, raised, 0));
            if (distance < nearest) (closest, nearest) = (block, distance);
        }

        return closest;
    }

    private void SendCoin(Vector3 start, int value, float scale)
    {
        if (_phase != Phase.Complete) _ui.TweenCoin(start, value, scale, DestroyToken).Forget();
    }

    private async Task CreateFish(CancellationToken ct)
    {
        while (_fishes.Count < MostFish)
        {
            await Wait.Seconds(FishPause, ct);
            var place = _fishSpawnArea.Size * new Vector3(Dice.Value - .5f, Dice.Value - .5f, Dice.Value - .5f);
            var fish = _fishTemplate.Create(Object);
            fish.Transform.Position = _fishSpawnArea.Transform.ToWorld(place);
            _fishes.Add(fish);
        }
    }
}
