namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Everybody in a battle whose face is to be seen: nothing flies across it, and nothing is shown on it.</summary>
internal sealed class FacesInSight
{
    /// <summary>From a neck up to the middle of the face.</summary>
    public const float Height = .42f;

    /// <summary>Their necks.</summary>
    public List<Transform> All { get; } = [];

    /// <summary>Whether something there lies on one of them, as the camera sees it.</summary>
    /// <param name="around">How near to the middle of a face that is, in units.</param>
    public bool AreMet(Vector3 place, float around)
    {
        var eye = Stage.Current.Camera.Position;
        var sight = Vector3.Normalize(place - eye);
        foreach (var neck in All)
        {
            var way = neck.Position + new Vector3(0, Height, 0) - eye;
            if ((way - sight * Vector3.Dot(way, sight)).LengthSquared() < around * around) return true;
        }

        return false;
    }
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
