namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>The best that a line of pieces becomes: dresses itself from the houses around it, and pays coins.</summary>
public sealed class VillageFuseBlockHouse : HouseBlock<VillageFuseBlockHouse>
{
    private const int COINS = 3;
    private const float COIN_SPREAD = .3f, COIN_PAUSE = .05f, PUNCH_SECONDS = .2f;

    private static readonly Vector3 Punch = new(.2f, .2f, .15f);

    public float _coinGenerationInterval = 20;

    /// <summary>Since the last payment; the first one comes soon.</summary>
    public float _coinGenerationTimer = 15;

    /// <summary>The kind, for which a villager may wait.</summary>
    public string HouseID = "House";

    /// <summary>Noted by those who build houses.</summary>
    public int TypeIndex;

    /// <summary>Never pays, however it came about.</summary>
    public bool _dontGenerateCoinsOverride;

    private bool _generateCoins;
    private VillageFuseEngine? _engine;

    protected override float ChimneyChance => .28f;

    public void SetUp(VillageFuseEngine engine, bool generateCoins)
    {
        _engine = engine;
        _generateCoins = generateCoins && !_dontGenerateCoinsOverride;
        SetNew();
    }

    /// <summary>A house leaves nothing behind.</summary>
    public void RemoveBlock() { }

    /// <summary>Squashes it as if somebody had jumped in.</summary>
    public void Wobble() => Transform.TweenPunchScale(Punch, PUNCH_SECONDS, 1, .2f);

    /// <summary>Sunken land and what is hidden on it carry nothing.</summary>
    protected override bool IsHeldBy(Vector3Int cell) => _engine != null && _engine.GetBlock(cell, onlyActive: true) != null;

    /// <summary>Piers lead over water: on land that is no house's own, one would come out of whatever stands there.</summary>
    protected override void OnLand()
    {
        for (int i = 0; i < BlockDirections.SIDESCOUNT; i++)
        {
            var side = (BlockDirection)i;
            if (IsHeldBy(Coordinates + side.ToVector3Int())) _parts.PierOn(side).SetActive(false);
        }
    }

    protected override void OnUpdate()
    {
        if (!_generateCoins) return;
        _coinGenerationTimer += Clock.Delta;
        if (_coinGenerationTimer < _coinGenerationInterval) return;
        _coinGenerationTimer = 0;
        var coins = GenericCoinUI.Instance;
        if (coins == null) return;
        Wobble();
        coins.AddCoinFromWorld(Transform.Position, COINS, COIN_SPREAD, COIN_PAUSE, 0);
    }

    protected override void OnDestroyed() => Transform.KillTweens();
}
