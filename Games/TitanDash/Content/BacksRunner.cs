namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;
using Quandrel.TitanDash.UI;

/// <summary>Burns at the heels of who runs; as long as he stands and looks at us, behind his back.</summary>
internal sealed class BacksRunner : Component
{
    private const float Standing = .9f;

    private float running;

    protected override void OnCreated() => running = Transform.LocalPosition.Z;

    protected override void OnUpdate() =>
        Transform.LocalPosition = Transform.LocalPosition with { Z = Scenes.Find<TitanDashMenuUiRoot>() == null ? running : Standing };
}
