/*
 * Runs one field from sowing to harvest. The first worker to join starts the growth routine, and
 * later ones only raise its speed, which is worked out anew each frame. After a harvest the field
 * either sows again with its first worker or frees its land, sends everybody off and destroys
 * itself. Losing the last worker or the land ends it early.
 */
namespace Quandrel.HamletCraft;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A field on a piece of land: the more hands, the faster it ripens.</summary>
public sealed class Farm : Component
{
    private const string Appear = "Farm Appear", Complete = "Farm Complete";
    private const float Reaping = .3f, NextSowing = 2, Farewell = 3;

    /// <summary>Where the workers stand.</summary>
    public required Transform _model;

    /// <summary>Grows in height.</summary>
    public required Transform _cropModel;

    /// <summary>Its last clip pays, by calling <see cref="AddCoin"/>.</summary>
    public required ClipPlayer _anim;

    /// <summary>Where the coin comes from.</summary>
    public required Transform _coin;

    /// <summary>
    /// In order of joining: the first one stays for the next sowing.
    /// </summary>
    private readonly List<HamletCraftCharacter> _workingCharacters = [];
    private Block _myBlock = null!;
    private HamletCraftEngine _engine = null!;
    private Routine? _growth;
    private bool _harvesting;

    public void Setup(Block block, HamletCraftEngine engine) => (_myBlock, _engine) = (block, engine);

    public Vector3 GetModelPosition() => _model.Position;

    public bool CanJoinHarvest() => _workingCharacters.Count < _engine.Settings.MaxVillagersPerFarm;

    public void StartHarvesting(HamletCraftCharacter villager)
    {
        _workingCharacters.Add(villager);
        if (!_harvesting) (_growth ??= new(this)).Start(Harvest);
    }

    public void AddCoin() => _engine.AddCoinFromFarm(_coin.Position);

    /// <summary>A worker has lost his house; the last one leaves no field behind.</summary>
    public void RemoveCharacter(HamletCraftCharacter villager)
    {
        _workingCharacters.Remove(villager);
        if (_workingCharacters.Count > 0) return;
        _growth?.Stop();
        Leave();
    }

    /// <summary>Its land is built on, or gone.</summary>
    public void RemoveFarm()
    {
        SendAway(0);
        Leave();
    }

    protected override void OnDestroyed() => SendAway(0);

    private async Task Harvest(CancellationToken ct)
    {
        var settings = _engine.Settings;
        do
        {
            _harvesting = true;
            _anim.Play(Appear);
            // Progress runs from 0 to 1, so a speed of .1 takes about ten seconds. Workers who
            // join or leave midway change the pace from the next step on.
            for (float progress = 0; progress < 1; progress += Speed(settings) * Clock.Delta)
            {
                _cropModel.LocalScale = new(1, progress, 1);
                await Wait.NextFrame(ct);
            }

            _cropModel.TweenScale(0, Reaping);
            _anim.Play(Complete);
            if (!settings.ContinueFarmingSameSpot) break;
            _workingCharacters[0].StopHarvestAnimation();
            SendAway(1);
            await Wait.Seconds(NextSowing, ct);
            _workingCharacters[0].StartHarvestAnimation();
            _workingCharacters[0].StayOnSpot(GetModelPosition());
        }
        while (true);

        SendAway(0);
        // The land is released before the farewell, so it no longer counts this field as its own
        // while the last clip plays.
        _myBlock.MyFarm = null;
        _harvesting = false;
        await Wait.Seconds(Farewell, ct);
        Object.Destroy();
    }

    private float Speed(HamletCraftGameSettings settings)
    {
        float speed = settings.FarmHarvestSpeed;
        // Each worker after the first adds a share of the base speed: with .1, a multiplier of .5
        // and three workers it is .1 + .1 * 2 * .5 = .2.
        return speed + speed * Math.Max(_workingCharacters.Count - 1, 0) * settings.FarmHarvestSpeedMultiplierPerAdditionalVillager;
    }

    private void Leave()
    {
        // By now the land may hold another field, which must not be cleared.
        if (_myBlock.MyFarm == this) _myBlock.MyFarm = null;
        Object.Destroy();
    }

    /// <summary>All workers but so many of the first go their own ways.</summary>
    private void SendAway(int staying)
    {
        while (_workingCharacters.Count > staying)
        {
            // Taking the worker at this index spares those before it, and removing him before he
            // is told shortens the list on each pass.
            var worker = _workingCharacters[staying];
            _workingCharacters.RemoveAt(staying);
            if (worker != null) worker.LeaveFarm();
        }
    }
}
