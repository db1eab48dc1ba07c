namespace Quandrel.CritterCare;

using Quandrel.Runtime;

/// <summary>Holds the bars that show how creatures fare.</summary>
public sealed class CritterCareEngine : Component
{
    public required Template<HealthBar> HealthBarTemplate;
    public required SceneObject HealthBarCanvas;
}
