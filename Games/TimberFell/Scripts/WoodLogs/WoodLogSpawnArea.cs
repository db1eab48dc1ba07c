namespace Quandrel.TimberFell.WoodLogs;

using Quandrel.Runtime;

/// <summary>A round place where logs may land.</summary>
public sealed class WoodLogSpawnArea : Component
{
    public required float _radius;

    public float Radius => _radius;
}
