/*
 * Applies gates to all runners in the row and pays for destroyed blocks. Gates arrive through the
 * trigger handler; blocks arrive from a projectile hit or from BreakThrough. A reward becomes
 * currency only when its flying coins have finished, through GrantGameResource.
 */
namespace Quandrel.FuseSprint.Character;

using System.Numerics;
using Quandrel.FuseSprint.Gates;
using Quandrel.Runtime;

/// <summary>What gates and blocks bring.</summary>
public sealed partial class CharacterEngine
{
    public void PlayPositiveGateSound() => PlaySound(_positiveGate);

    public void PlayNegativeGateSound() => PlaySound(_negativeGate);

    public void ProcessFireRateGate(FireRateGate gate)
    {
        PlayHaptics(1);
        float amount = gate.GetFireRateIncrease();
        foreach (var runner in _controlledCharacters)
        {
            // A rate of 4 and an amount of 0.5 give 2 with Multiply, and 4.5 otherwise. An
            // unchanged rate makes no sound.
            float before = runner.GetFireRate(), after = gate.GetMode() == FireRateGate.Mode.Multiply ? before * amount : before + amount;
            runner.SetFireRate(after);
            if (after > before) PlayPositiveGateSound();
            else if (after < before) PlayNegativeGateSound();
        }
    }

    /// <summary>Equal neighbours stay equal, and different ones different: nobody melts because of it.</summary>
    public void ProcessLevelUpGate()
    {
        PlayHaptics(1);
        foreach (var runner in _controlledCharacters) runner.Grow(runner.GetPower() * 2, DestroyToken).Forget();
        PlayPositiveGateSound();
    }

    /// <summary>Its coins fly to the middle of the row.</summary>
    private void GrantBlockReward(Block block)
    {
        // A wall in the last sprint pays by MaxHealth, since its present health has already been
        // taken: a multiplier of 2 and 15 health pay 30.
        int reward = block._blockType switch
        {
            BlockType.MidlevelEnemy => _rewardsDataConfig.MidGameEnemyReward,
            BlockType.FinalRunEnemy => _rewardsDataConfig.EndOfRunEnemyMultiplier * block.MaxHealth,
            _ => _rewardsDataConfig.BlockKillReward,
        };
        if (block._blockType == BlockType.MidlevelEnemy)
        {
            PlayHaptics(1);
            PlaySound(_finalCoins);
        }
        else if (block._blockType == BlockType.FinalRunEnemy)
        {
            PlayHaptics(2);
            PlaySound(_impactHit);
            PlaySound(_coinDing);
        }

        var collector = Median;
        // StopRunning empties the row but leaves the final runner, who then collects. With neither
        // of them, nothing is paid.
        if (collector == null) collector = _finalRunCharacter;
        if (collector == null) return;
        var coins = _blockCoinEffectTemplate.Create(block.Transform.Position, Quaternion.Identity);
        coins.SetOnCompleteCallback(() => GrantGameResource?.Invoke(reward));
        coins.Play(collector.Transform, reward);
    }
}
