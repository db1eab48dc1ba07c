namespace Quandrel.Application.Hats;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Whoever gets his first hat in the middle of a game wears it at once, not only from the next attempt on.</summary>
public static class FirstHat
{
    /// <summary>Waits for it until the player leaves. Who has a hat already is dressed by the game.</summary>
    public static async Task WearFirstHat(this IHatsController hatsController, Func<IHatConfig, CancellationToken, Task> putOn, CancellationToken ct)
    {
        if (hatsController.CurrentHat.CurrentValue.HasValue) return;
        foreach (var hat in await hatsController.CurrentHat.FirstAsync(static hat => hat.HasValue, ct))
            foreach (var config in await hatsController.GetHatConfig(hat, ct)) await putOn(config, ct);
    }
}
