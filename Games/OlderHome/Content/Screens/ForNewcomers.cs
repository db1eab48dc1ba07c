namespace Quandrel.OlderHome;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Tells what a key is for until somebody has won his first friend: by then he knows his way about.</summary>
internal sealed class ForNewcomers : Component
{
    private Label text = null!;

    protected override void OnCreated() => text = Object.Require<Label>();

    protected override void OnUpdate()
    {
        bool isNew = !Manager.Exists(out var purse) || purse.companions.Count == 0;
        text.Alpha = text.Alpha.Blinking(isNew);
    }
}
