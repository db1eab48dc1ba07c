namespace Quandrel.Application.Rewards;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Gives rewards in exchange for something.</summary>
public static class RewardHandlerExtensions
{
    /// <summary>
    /// Claims a reward, then stores what is given up for it; both reach the disk in one write. A claim may fail before anything is stored:
    /// the answer is false then, and nothing is given up. Or it fails after that, and counts.
    /// </summary>
    public static bool TryClaim(this IRewardHandler handler, string source, ISaveStateController saveState, Action? giveUp)
    {
        bool isStored = false;
        using (saveState.SubscribeToChanges<ISaveStateCommand>(() => isStored = true))
        {
            try { handler.Claim(source); }
            catch (Exception error) { Log.Error(error, $"The claim of a reward from {source}"); }
        }

        if (isStored) giveUp?.Invoke();
        return isStored;
    }
}
