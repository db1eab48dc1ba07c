/*
 * Clamps its object's place to the table in the late update, after ordinary updates have moved it,
 * and switches itself off once the collider is disabled.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Runtime;

/// <summary>Keeps those who run on the table.</summary>
internal sealed class Fenced : Component
{
    private const float Edge = .6f;

    public required Collider Outline { get; init; }

    protected override void OnLateUpdate()
    {
        if (!Outline.Enabled)       // he is in somebody's mouth
        {
            Enabled = false;
            return;
        }

        var place = Transform.Position;
        // Stops .6 short of Setting's half sizes; height stays as it was.
        float x = Math.Clamp(place.X, Edge - Setting.Wide, Setting.Wide - Edge), z = Math.Clamp(place.Z, Edge - Setting.Deep, Setting.Deep - Edge);
        if (x != place.X || z != place.Z) Transform.Position = place with { X = x, Z = z };
    }
}
