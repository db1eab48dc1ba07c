namespace Quandrel.RailFrenzy.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;

/// <summary>The older home's purse has a part in the game only when something is paid into it.</summary>
internal sealed class PurseAtTheEnd(Func<bool> isOnItsWay) : Component
{
    private bool wasHidden;

    protected override void OnUpdate()
    {
        if (!Manager.Exists(out var purse) || purse.canvas.Object.ActiveSelf != isOnItsWay()) return;
        purse.canvas.Object.SetActive(!isOnItsWay());
        if (AmberCounter(purse) is not { ActiveSelf: false } counter) return;
        counter.SetActive(true);        // the map has put it away, and what is won would fly into nothing
        wasHidden = true;
    }

    protected override void OnDestroyed()
    {
        if (!Manager.Exists(out var purse)) return;
        purse.canvas.Object.SetActive(true);
        if (wasHidden) AmberCounter(purse)?.SetActive(false);
    }

    private static SceneObject? AmberCounter(Manager purse) => purse.canvas.Object.Get<PurseFace>()?.Counters[0];
}
