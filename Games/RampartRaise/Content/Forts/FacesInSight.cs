namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Everybody in a battle whose face is to be seen: nothing flies across it.</summary>
internal sealed class FacesInSight
{
    /// <summary>From a neck up to the middle of the face.</summary>
    public const float Height = .42f;

    /// <summary>Their necks.</summary>
    public List<Transform> All { get; } = [];
}

/// <summary>Belongs on a figure: see <see cref="FacesInSight"/>.</summary>
internal sealed class BaresFace : Component
{
    private Transform? _neck;

    protected override void OnEnabled()
    {
        _neck = Object.FindDeep("Neck")!.Transform;
        World.Current.Get<FacesInSight>().All.Add(_neck);
    }

    protected override void OnDisabled() => World.Current.Get<FacesInSight>().All.Remove(_neck!);
}
