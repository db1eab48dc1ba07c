/*
 * Lays out powerups, takes them in against a rewarded video, and starts the boosts they bring. The
 * saved record is the common ground: spawning registers a token there, collecting or expiry
 * removes it, and PowerupsOnTheGround reads it anew each time. PlayerCollectedBoost leads through
 * offer and video to TakeFromGround, which exchanges the token for the gain. Boosts are then
 * activated with the end time read back from the record. Money has no end time and goes straight
 * into the balance.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.GrillRush.SaveState;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>What lies on the floor now and then, and the boosts that run out.</summary>
public sealed partial class EconomyAndGameplayMegaController
{
    private const int SECONDS_TO_SPAWN_POWERUP = 40, LeastInSuitcase = 20, MostInSuitcase = 400;
    private const float BoostFactor = 1.8f, SecondsInSuitcase = 120;

    /// <summary>
    /// Position -1 stands for no place; TakeFromGround uses the same value.
    /// </summary>
    private static readonly (bool IsTaken, int Position) NotTaken = (false, -1);

    private readonly TimeSpan _boosterDuration = TimeSpan.FromSeconds(30), _powerupDuration = TimeSpan.FromMinutes(1);
    private readonly TimeSpan _powerupDurationOnTheGround = TimeSpan.FromSeconds(45);
    private readonly Takings _takings = new(SecondsInSuitcase);
    private TimeSpan _spawnBoosterCountdown;

    private IEnumerable<ISpawnPowerup> PowerupsOnTheGround =>
        saveStateController.GetCurrentLevel().FlatMap(static level => level.SpawnedPowerups)
            .Match(static powerups => powerups.Boosts, static () => []);

    /// <summary>A video that was watched is paid, also when what lay there has vanished meanwhile.</summary>
    public async Task<bool> PlayerCollectedBoost(float multiplier, string boosterType, CancellationToken ct)
    {
        // The offers run on gameToken, so cancelling ct does not break off a video under way. For
        // money, multiplier is the amount itself, rounded down: 57.9 pays 57.
        var (isTaken, position) = boosterType switch
        {
            GrillRusherConsts.MOVEMENT_SPEED_POWERUP =>
                await HandlePowerupCollecting(boosterType, GrillRusherConsts.REWARDED_AD_MOVEMENT_BOOST, multiplier, gameToken),
            GrillRusherConsts.CARRYING_CAPACITY_POWERUP =>
                await HandlePowerupCollecting(boosterType, GrillRusherConsts.REWARDED_AD_CARRYING_CAPACITY_BOOST, multiplier, gameToken),
            GrillRusherConsts.MONEY_POWERUP => await PlayerCollectedMoneyPowerup((int)MathF.Floor(multiplier), gameToken),
            _ => NotTaken,
        };
        if (isTaken) analyticsController.SendBoosterCollected(boosterType, multiplier, position);
        return isTaken;
    }

    public void OnBoosterUsed(string boosterType)
    {
        // The record is changed first and then read, because AddBoosterEndTime may have prolonged
        // a running boost, and player and display need that later end.
        saveStateController.ModifyState(new AddBoosterEndTime(boosterType, _boosterDuration, timeController.UtcNow), SerializationTime.NextFrame);
        foreach (var endTime in saveStateController.GetBoosterByType(boosterType)) ActivateBoosterOfType(boosterType, endTime);
    }

    private void ActivateBoosterOfType(string boosterType, DateTime endTime, float multiplier = BoostFactor)
    {
        // Money has no case here, as it leaves nothing that runs out.
        switch (boosterType)
        {
            case GrillRusherConsts.MOVEMENT_SPEED_POWERUP:
                playerController.ActivateMovementSpeedBoost(multiplier, endTime);
                boosterUIController.SetMovementSpeedEndTimeForBooster(endTime);
                break;
            case GrillRusherConsts.CARRYING_CAPACITY_POWERUP:
                playerController.ActivateCarryingCapacityBoost(multiplier, endTime);
                boosterUIController.SetCapacityBoosterEndtimeForBooster(endTime);
                break;
        }
    }

    /// <summary>Only a video opens what lies there, so nothing is laid out while there is none.</summary>
    private void SpawnPowerups(TimeSpan interval)
    {
        // Before guests are unlocked, no time is counted either.
        if (!saveStateController.GetCurrentLevel().Exists(static level => level.HasUnlockedCustomers)) return;
        // Despite its name it counts up from zero, at the speed of the game's time scale.
        _spawnBoosterCountdown += Scaled(interval);
        if (_spawnBoosterCountdown.TotalSeconds <= SECONDS_TO_SPAWN_POWERUP) return;
        // Reset before the checks that follow: if the game is paused or no video is ready, this
        // chance is gone and another full wait begins.
        _spawnBoosterCountdown = TimeSpan.Zero;
        var open = GetOpenPowerupTags();
        if (open.Count == 0 || timeScaleController.IsPaused || !adsController.HasPreloadedRewardedVideo) return;

        string type = open[Dice.Next(open.Count)];
        foreach (var engine in _engine)
            foreach (var (_, index) in engine.GetRandomBoostLocation())
            {
                // Recent takings set the size of the suitcase within limits: 7 gives 20, 150 gives
                // 150 and 900 gives 400. The other kinds carry the boost factor instead.
                float value = type == GrillRusherConsts.MONEY_POWERUP ? Math.Clamp(_takings.Total, LeastInSuitcase, MostInSuitcase) : BoostFactor;
                // One end time goes to both the object on the floor and the record, so that they
                // expire together.
                var endTime = timeController.UtcNow + _powerupDurationOnTheGround;
                Spawn(engine, type, index, value, endTime);
                saveStateController.ModifyState(new RegisterBoosterToken(index, type, value, endTime), SerializationTime.NextFrame);
                analyticsController.BoosterSpawned(type, index, value, Describe(open));
            }
    }

    private void Spawn(IEconomyEngine engine, string? type, int index, float value, DateTime endTime)
    {
        var now = timeController.UtcNow;
        switch (type)
        {
            case GrillRusherConsts.MOVEMENT_SPEED_POWERUP: engine.SpawnMovementSpeedBooster(index, value, endTime, now); break;
            case GrillRusherConsts.CARRYING_CAPACITY_POWERUP: engine.SpawnCarryingCapacityBooster(index, value, endTime, now); break;
            case GrillRusherConsts.MONEY_POWERUP: engine.SpawnMoneyBooster(index, value, endTime, now); break;
            // The type may come from a saved record, so an unknown one or null is logged and
            // nothing is spawned.
            default: Log.Warning("Not recognized booster type of: " + type); break;
        }
    }

    /// <summary>One of a kind lies there at a time. Money is twice as likely as the others.</summary>
    private List<string> GetOpenPowerupTags()
    {
        List<string> open = [GrillRusherConsts.MOVEMENT_SPEED_POWERUP, GrillRusherConsts.CARRYING_CAPACITY_POWERUP, GrillRusherConsts.MONEY_POWERUP];
        foreach (var powerup in PowerupsOnTheGround) open.Remove(powerup.Type!);
        // The second entry doubles the odds in the draw. With an empty floor, money has 2 of 4
        // entries; with a speed boost lying there, 2 of 3.
        if (open.Contains(GrillRusherConsts.MONEY_POWERUP)) open.Add(GrillRusherConsts.MONEY_POWERUP);
        return open;
    }

    /// <summary>
    /// Sorts the types and keeps the part before the first underscore. Doubles stay, so b_x, a_x,
    /// a_x becomes "a,a,b".
    /// </summary>
    private static string Describe(List<string> open) =>
        string.Join(",", open.Order(StringComparer.Ordinal).Select(static type => type.Split('_')[0]).Where(static word => word.Length > 0));

    private void DeleteOldPowerups()
    {
        var now = timeController.UtcNow;
        foreach (var engine in _engine)
            foreach (var powerup in PowerupsOnTheGround)
            {
                // A token whose end is exactly now counts as expired.
                if (powerup.EndTime > now) continue;
                engine.FreePosition(powerup.PositionIndex);
                saveStateController.ModifyState(new RemoveBoosterToken(powerup.Type!, []), SerializationTime.Never);
            }
    }

    private void RestorePowerups(IEconomyEngine engine)
    {
        var now = timeController.UtcNow;
        foreach (var powerup in PowerupsOnTheGround)
            if (powerup.EndTime <= now) saveStateController.ModifyState(new RemoveBoosterToken(powerup.Type!, []), SerializationTime.NextFrame);
        // The stored end time is used again, so loading the game does not grant a fresh stay on
        // the floor.
        foreach (var powerup in PowerupsOnTheGround) Spawn(engine, powerup.Type, powerup.PositionIndex, powerup.Value, powerup.EndTime);
    }

    private async Task<(bool IsTaken, int Position)> HandlePowerupCollecting(string type, string placement, float multiplier, CancellationToken ct)
    {
        // The cheap checks come first: nobody is asked for a video that cannot be shown.
        if (adsController.IsShowingAd || !await HasVideo(ct)) return NotTaken;
        if (!await WantsPowerup(type, multiplier, ct)) return NotTaken;
        if (!await adsController.ShowPreloadedRewardedVideo(placement, ct))
        {
            // Called for its toast, which appears only if no video is left; the answer does not
            // matter here.
            await HasVideo(ct);
            return NotTaken;
        }

        // The clock is read after the video, so watching it costs none of the boost's minute.
        int position = TakeFromGround(type, new AddBoosterEndTime(type, _powerupDuration, timeController.UtcNow));
        foreach (var endTime in saveStateController.GetBoosterByType(type)) ActivateBoosterOfType(type, endTime, multiplier);
        return (true, position);
    }

    private async Task<(bool IsTaken, int Position)> PlayerCollectedMoneyPowerup(int amount, CancellationToken ct)
    {
        const string type = GrillRusherConsts.MONEY_POWERUP;
        // Each step is awaited only if the one before succeeded: a video is ready, the player
        // agrees, the video is shown.
        if (!await HasVideo(ct) || !await WantsPowerup(type, amount, ct)
            || !await adsController.ShowPreloadedRewardedVideo(GrillRusherConsts.REWARDED_AD_MONEY_BOOST, ct))
            return NotTaken;
        int position = TakeFromGround(type, new IncreaseGameCurrencySaveStateCommand(amount));
        // The gain travels as a command into the record, so the balance is fetched from there
        // rather than added up here.
        UpdateGameCurrencyFromSaveState();
        playerController.EmitMoneyParticles();
        return (true, position);
    }

    private async Task<bool> HasVideo(CancellationToken ct)
    {
        // Without a video, the player sees the toast first and the caller gets false afterwards.
        if (adsController.HasPreloadedRewardedVideo) return true;
        await noAdsController.ShowNoAdsToast(ct);
        return false;
    }

    private async Task<bool> WantsPowerup(string type, float amount, CancellationToken ct)
    {
        var offer = new RewardedAdPowerupUIHandle(type, amount);
        await uiController.ShowUI(offer, ct);
        // The handle carries the player's answer, so it is read only after ShowUI has been
        // awaited.
        return offer.Result.IsTrue();
    }

    /// <summary>The place where it lay; -1 when it had gone already.</summary>
    private int TakeFromGround(string type, ISaveStateCommand gain)
    {
        // The null check matters, since a plain default index of 0 could be a real place.
        int position = PowerupsOnTheGround.FirstOrDefault(powerup => powerup.Type == type)?.PositionIndex ?? -1;
        foreach (var engine in _engine) engine.FreePosition(position);
        // The gain is attached to the removal. If the token has expired during the video,
        // RemoveBoosterToken only logs a warning and still offers the gain.
        saveStateController.ModifyState(new RemoveBoosterToken(type, [gain]), SerializationTime.NextFrame);
        return position;
    }
}
