namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The visitor of the gallery: drags or uses the keys to go from row to row.</summary>
internal sealed class GalleryWalk : Component
{
    private const float Height = 36, Distance = 28, Speed = 8, DragUnits = 15, Catching = .12f;

    private float place, target;

    public required int Rows { get; init; }

    /// <summary>Each lights an equal part of the way.</summary>
    public required SceneObject[] Lights { get; init; }

    protected override void OnUpdate()
    {
        if (Input.Pointer.IsHeld) target -= Input.Pointer.Delta.Y / GameView.Height * DragUnits;
        target += (Input.KeyDirection.Y * Speed - Input.Wheel * Speed * 8) * Clock.Delta;
        float end = (Rows - 1) * GalleryContent.RowDepth;
        target = Math.Clamp(target, 0, end);
        place += (target - place) * Catching;
        Transform.Rotation = Angles3.ToRotation(Height, 0, 0);
        Transform.Position = new Vector3(0, .6f, place + 4) - Transform.Forward * Distance;
        int lit = Math.Min((int)(place / (end + 1) * Lights.Length), Lights.Length - 1);
        for (int i = 0; i < Lights.Length; i++) Lights[i].SetActive(i == lit);
    }
}
