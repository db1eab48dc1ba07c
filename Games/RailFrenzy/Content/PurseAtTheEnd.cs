namespace Quandrel.RailFrenzy.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>The older home's purse has a part in the game only when something is paid into it.</summary>
internal sealed class PurseAtTheEnd(Func<bool> isOnItsWay) : Component
{
    protected override void OnUpdate()
    {
        if (Manager.Exists(out var purse) && purse.canvas.Object.ActiveSelf == isOnItsWay()) purse.canvas.Object.SetActive(!isOnItsWay());
    }

    protected override void OnDestroyed()
    {
        if (Manager.Exists(out var purse)) purse.canvas.Object.SetActive(true);
    }
}
