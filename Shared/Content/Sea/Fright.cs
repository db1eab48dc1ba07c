namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Wide eyes and an open mouth, for as long as one needs to get over a blow.</summary>
public static class Fright
{
    private const float Seconds = 1.8f;

    /// <returns>Whether he was calm until now.</returns>
    public static bool Show(SceneObject sailor, float seconds = Seconds)
    {
        var head = sailor.FindDeep("Head")!;
        if (head.Find("Gasp") != null) return false;
        var eyes = head.Find("Eyes")!.Require<MeshRenderer>();
        var calm = eyes.Mesh;
        SceneObject pupils = new("Pupils") { Faces.Pupils.Airy() }, mouth = new("Gasp", new Vector3(0, Figure.HeadMiddle, 0)) { Faces.Gasp.Airy() };
        eyes.Mesh = Faces.WideEyes;
        eyes.Object.Add(pupils);
        head.Add(mouth);
        Tweens.After(seconds, () =>
        {
            eyes.Mesh = calm;
            pupils.Destroy();
            mouth.Destroy();
        }).For(eyes);
        return true;
    }
}
