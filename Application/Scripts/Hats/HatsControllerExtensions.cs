namespace Quandrel.Application.Hats;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

public static class HatsControllerExtensions
{
    /// <summary>
    /// The first hat that a player is given is on his head at once. For games that dress their figures themselves when they begin: he may be
    /// given it in a screen above them.
    /// </summary>
    /// <returns>Ends it.</returns>
    public static IDisposable PutOnFirstHat(
        this IHatsController hatsController, Func<IHatConfig, CancellationToken, Task> putOn, CancellationToken ct)
    {
        async Task PutOn(Option<HatId> first)
        {
            foreach (var id in first)
                foreach (var hat in await hatsController.GetHatConfig(id, ct)) await putOn(hat, ct);
        }

        return hatsController.CurrentHat.CurrentValue.HasValue
            ? Disposable.Empty
            : hatsController.CurrentHat.Where(static hat => hat.HasValue).Take(1).Subscribe(first => PutOn(first).Forget());
    }
}
