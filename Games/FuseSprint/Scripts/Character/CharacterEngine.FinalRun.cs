/*
 * Turns the row into a single runner and lets him spend his power on walls. FinalRun starts when a
 * runner touches the start trigger, picks the median and has the others jump into him one by one.
 * From then on the collision handler sends him to BreakThrough for each wall that he can afford,
 * and a wall that he cannot afford ends him. The coin effect and the shrinking afterwards need him
 * still to be there.
 */
namespace Quandrel.FuseSprint.Character;

using System.Numerics;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;

/// <summary>Behind the finish line: all jump into one, who runs through walls for as long as his strength lasts.</summary>
public sealed partial class CharacterEngine
{
    private const float CentreSeconds = 0.7f, MergeSoundDelay = 0.2f, BetweenCoinSounds = 0.075f, CoinsAhead = 10, VanishSeconds = 0.1f;
    private const int CoinSounds = 10, FewestCoins = 50;

    /// <summary>The one who runs to the end has broken a wall.</summary>
    public event Action<Block>? WallBroken;

    public void RevertFinalRunCharacterToNormal()
    {
        if (_finalRunCharacter != null) _finalRunCharacter.RevertBackToNormal();
    }

    public async Task PlayFinalRewardCoinEffect(int amount, CancellationToken ct)
    {
        // Only shows coins and grants none. At least 50 fly, so a reward of 7 shows 50 and one of
        // 120 shows 120.
        if (amount <= 0 || _finalRunCharacter == null) return;
        this.InvokeRepeating(BetweenCoinSounds.Seconds(), () => PlaySound(_finalCoins), CoinSounds);
        var runner = _finalRunCharacter.Transform;
        var coins = _coinEffectTemplate.Create(runner.Position + Vector3.UnitZ * CoinsAhead, Quaternion.Identity);
        coins.Play(runner, Math.Max(amount, FewestCoins));
        await Wait.Until(() => !coins.Active, ct);
    }

    public void ScaleFinalRunCharacterToZero()
    {
        if (_finalRunCharacter != null) _finalRunCharacter.Transform.TweenScale(0, VanishSeconds);
    }

    /// <summary>Ends the last sprint where it is.</summary>
    public void StopFinalRun() => _isLevelEnd = true;

    private async Task FinalRun(CancellationToken ct)
    {
        var centre = Median;
        // Several runners may touch the trigger, but only the first starts the sprint. The flag is
        // set before the first await, which also stops steering, joining and ordinary merging at
        // once.
        if (_isFinalRun || centre == null) return;
        _isFinalRun = true;
        PlaySound(_startFinalRun);
        foreach (var runner in _controlledCharacters) runner.StopShooting();
        _finalRunCharacter = centre;
        int count = _controlledCharacters.Count;
        // Five runners make four jumps, 0.8 / 4 = 0.2 seconds apart; a lone runner has no jumps,
        // and the division by zero is avoided.
        float interval = count < 2 ? _finalMergeDuration : _finalMergeDuration / (count - 1);
        // The farthest jumps first. The copy lets the loop remove runners from the list that it
        // was made from.
        var others = _controlledCharacters.Where(runner => runner != centre).OrderByDescending(WayToCentre).ToList();
        centre.ActivateFinalRunVisuals();
        foreach (var runner in others)
        {
            await Wait.Seconds(interval, ct);
            if (!_controlledCharacters.Remove(runner)) continue;       // he has crashed meanwhile
            runner.FinalJumpInto(centre);
            CenterCameraOnGroup();
            PlayHaptics(1);
            PlayMergeSoundWithDelay(ct).Forget();
        }

        await centre.Transform.TweenMoveX(0, CentreSeconds).OnPhysicsSteps().Finished(ct);

        float WayToCentre(RunnerCharacter runner) => Vector3.DistanceSquared(runner.Transform.Position, centre.Transform.Position);
    }

    private async Task PlayMergeSoundWithDelay(CancellationToken ct)
    {
        // FinalRun does not await this, so the delay of the sound does not stretch the time
        // between jumps.
        await Wait.Seconds(MergeSoundDelay, ct);
        PlaySound(_merge);
    }

    private void BreakThrough(RunnerCharacter runner, Block wall)
    {
        // The caller has checked that power covers health: 8 against 3 leaves 5, and 8 against 8
        // leaves 0 but still passes. Health is read before the damage is dealt.
        runner.SetPower(runner.GetPower() - wall.health);
        runner.UpdateFinalRunSize();
        wall.TakeDamage(wall.health);
        WallBroken?.Invoke(wall);
        GrantBlockReward(wall);
    }
}
