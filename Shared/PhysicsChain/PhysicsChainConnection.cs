namespace Quandrel.Shared.PhysicsChain;

using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A rope of small bodies between two others, which sags, swings and pulls on its ends. Scenes build it once with
/// <see cref="Recalculate"/>, when its ends stand in their places.
/// </summary>
public sealed class PhysicsChainConnection : Component
{
    /// <summary>How the segments rub and bounce.</summary>
    public readonly record struct Material(float Friction, float Bounce);

    private const float LeastLength = 0.00001f;

    public Body? _endBodyA, _endBodyB;

    /// <summary>The number of segments.</summary>
    public int _sampleSize = 5;
    public Template? _segmentVisualTemplate;
    public Template<PhysicsChainJointVisuals>? _jointVisualTemplate;
    public float _segmentMass = 0.5f;
    public float _segmentColliderRadius = 0.01f;
    public Material? _segmentColliderMaterial;
    public float _jointSpring = 3000;

    private readonly List<PhysicsChainJointVisuals> _jointVisuals = [];

    /// <summary>Replaces the chain by one that fits the present ends and settings.</summary>
    public void Recalculate()
    {
        _jointVisuals.Clear();
        for (int i = Object.Children.Count - 1; i >= 0; i--) Object.Children[i].DestroyNow();
        if (_endBodyA == null || _endBodyB == null || _sampleSize < 1) return;

        Vector3 from = _endBodyA.Transform.Position, way = _endBodyB.Transform.Position - from;
        float length = way.Length(), spacing = length / (_sampleSize + 1);
        var step = length > LeastLength ? way / length * spacing : Vector3.Zero;
        var previous = _endBodyA;
        for (int i = 0; i < _sampleSize; i++)
        {
            var body = AddSegment(i, from + (i + 1) * step);
            Connect(body, previous, spacing, previous.Transform, body.Transform);
            previous = body;
        }

        Connect(previous, _endBodyB, spacing, previous.Transform, _endBodyB.Transform);
    }

    protected override void OnUpdate()
    {
        foreach (var visuals in _jointVisuals) visuals.CalculateShape();
    }

    private Body AddSegment(int index, Vector3 place)
    {
        var segment = new SceneObject(string.Create(CultureInfo.InvariantCulture, $"Element ({index})"));
        Object.Add(segment);
        segment.Transform.Position = place;
        if (_segmentVisualTemplate is { } visuals) visuals.Create(segment);
        var body = new Body { Mass = _segmentMass };
        if (_segmentColliderMaterial is { } material) (body.Friction, body.Bounce) = (material.Friction, material.Bounce);
        segment.Add(body);
        segment.Add(new SphereCollider { Radius = _segmentColliderRadius });
        return body;
    }

    /// <summary>The joint is held by the segment; its visual leads from one end to the other.</summary>
    private void Connect(Body segment, Body connected, float limit, Transform from, Transform to)
    {
        segment.Object.Add(new LimitedJoint { ConnectedBody = connected, Limit = limit, Spring = _jointSpring });
        if (_jointVisualTemplate is not { } template) return;
        var visuals = template.Create(Object);
        (visuals.Transform.Position, visuals.Transform.Rotation) = (Vector3.Zero, Quaternion.Identity);
        visuals.Setup(from, to);
        _jointVisuals.Add(visuals);
    }
}
