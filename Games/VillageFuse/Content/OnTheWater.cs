namespace Quandrel.VillageFuse.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Land that falls from the sky has a sandy foot only when that is under water.</summary>
internal sealed class OnTheWater : Component
{
    private const float Splash = .2f;

    private SceneObject shallows = null!;

    protected override void OnCreated()
    {
        shallows = Object.Children.First(static look => look.Get<MeshRenderer>()!.Mesh == Hamlet.Shallows.Mesh);
        Look();         // it may be drawn before its first update
    }

    protected override void OnLateUpdate() => Look();

    private void Look() => shallows.SetActive(Transform.Position.Y < Splash);
}
