namespace Quandrel.Sliding;

using Quandrel.Runtime;

/// <summary>Trees across the slope. From afar one sees only their crowns, all of them in one piece: there are thousands in the picture.</summary>
internal sealed class WoodStrip : Component
{
    private const float Afar = 160;

    private bool? isFar;

    /// <summary>Where it begins, down the slope.</summary>
    public required float From { get; init; }

    public required SceneObject Trees { get; init; }
    public required SceneObject Crowns { get; init; }

    protected override void OnLateUpdate()
    {
        bool isNowFar = From - Stage.Current.Camera.Position.Z > Afar;
        if (isNowFar == isFar) return;
        isFar = isNowFar;
        Trees.SetActive(!isNowFar);
        Crowns.SetActive(isNowFar);
    }
}
