namespace Quandrel.MunchSwell.Level;

using Quandrel.Application.Hats;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using static MunchSwellStatic;

/// <summary>Lends a skin that the player doesn't have yet, for the rest of the level. It lies there in the first attempt only.</summary>
public sealed class SkinGift : Component, ITriggerEnter
{
    public bool _forceRandomSkin;

    /// <summary>The skin that it lends as long as it is locked.</summary>
    public IMunchSwellSkinConfig? _skinConfig;

    public required Func<IMunchSwellConfig> _config;

    private IMunchSwellQueries? _queries;
    private IMunchSwellLevelState _levelState = null!;
    private IMunchSwellSkinConfig? _usedSkinConfig;
    private bool _collected, _levelStarted;

    public void Initialize(IMunchSwellQueries queries, IMunchSwellLevelState levelState, IHatsController hatsController)
    {
        (_queries, _levelState) = (queries, levelState);
        if (queries.GetCurrentLevelAttempts() > 0) Object.Destroy();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (_collected || _usedSkinConfig is not { } skin || other.Get<MunchSwellPlayerVisual>() == null) return;
        _collected = true;
        _levelState.UsingGiftedSkin.Value = true;
        _levelState.SelectedSkinId.Value = skin.ID;
        Object.Destroy();
    }

    protected override void OnUpdate()
    {
        if (_levelStarted || _queries is not { } queries || _levelState.LevelStatus.Value != LevelStatus.Active) return;
        _levelStarted = true;
        var locked = _config().SkinConfigs.Where(skin => !queries.IsSkinUnlocked(skin)).ToList();
        if (locked.Count == 0) Object.Destroy();
        else _usedSkinConfig = (_forceRandomSkin ? null : locked.Find(skin => skin.ID == _skinConfig?.ID)) ?? locked[Dice.Next(locked.Count)];
    }
}
