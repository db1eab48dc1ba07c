namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Belongs on a building site: as long as it is somebody's, one of his people hammers in its scaffold.</summary>
internal sealed class BuilderAtWork : Component
{
    private const float Size = .66f;

    private static readonly Vector3 Place = new(.12f, -.42f, .16f), Turn = new(0, 205, 0);

    protected override void OnStarted()
    {
        var fort = Object.Require<Collector>().MyFort;
        if (fort == null || fort.Id == Sides.Nobody) return;
        var builder = Masons.Hammering(fort._currentIndex, fort.Id);
        (builder.Transform.LocalPosition, builder.Transform.LocalAngles, builder.Transform.LocalScale) = (Place, Turn, new(Size));
        Object.Add(builder);
    }
}
