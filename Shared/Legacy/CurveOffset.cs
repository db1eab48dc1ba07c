using System.Numerics;
using Quandrel.Runtime;

/// <summary>Bends the drawn world around a point ahead of this object, and can switch the bend off.</summary>
public sealed class CurveOffset : SingletonBehaviour<CurveOffset>
{
    public bool m_curveEnabled = true;
    public Vector2 m_curveValues;

    /// <summary>From this object to the pivot, along z.</summary>
    public float m_curveOffset;

    public bool CurveEnabled { get => m_curveEnabled; set => m_curveEnabled = value; }
    public float BendX { get; private set; }
    public float BendZ { get; private set; }

    public void SetBendParams(float x, float z) => (BendX, BendZ) = (x, z);

    protected override void OnStarted()
    {
        SetBendParams(m_curveValues.X, m_curveValues.Y);
        m_curveEnabled = true;
    }

    protected override void OnUpdate()
    {
        var place = Transform.Position;
        CurvedWorld.Current = m_curveEnabled ? new(BendX, BendZ, new(place.X, 0, place.Z + m_curveOffset)) : default;
    }

    /// <summary>The next scene starts flat.</summary>
    protected override void OnDisabled() => CurvedWorld.Current = default;
}
