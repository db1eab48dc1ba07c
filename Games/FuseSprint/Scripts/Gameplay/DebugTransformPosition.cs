namespace Quandrel.FuseSprint.Gameplay;

using System.Globalization;
using Quandrel.Runtime;

/// <summary>Writes down where its object is.</summary>
public sealed class DebugTransformPosition : Component
{
    protected override void OnUpdate() => Log.Info(Transform.Position.ToString("0.###", CultureInfo.InvariantCulture));
}
