namespace Quandrel.CritterCare;

using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>Holds the bars that show how creatures fare, and the way to the next boar.</summary>
public sealed class CritterCareEngine : Component
{
    public required Template<HealthBar> HealthBarTemplate;
    public required SceneObject HealthBarCanvas;
    public required WaypointGuideTarget NextBoar;
}
