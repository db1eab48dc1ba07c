namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>As long as its screen shows the woodcutter from near by, crowns hide him from further away than in the wood, and shine through there,
/// too.</summary>
internal sealed class ClearView : Component
{
    private const float Aside = 2.4f, Before = 8;

    private Lookout? usual, wide;

    protected override void OnEnabled()
    {
        usual = Scenes.Find<Lookout>();
        if (usual == null) return;
        usual.Enabled = false;
        Object.Add(wide = new Lookout { Hiding = usual.Hiding, Aside = Aside, Before = Before });
    }

    protected override void OnDisabled()
    {
        if (wide != null) wide.Remove();
        if (usual != null) usual.Enabled = true;
    }
}
