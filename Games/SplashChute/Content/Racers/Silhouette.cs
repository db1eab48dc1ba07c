namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A racer in his ring as he appears in the picture: directions are shares of the distance.</summary>
internal readonly record struct Silhouette(Vector3 Place, float Aside, float Up, float Distance)
{
    /// <summary>Half the width of a ring, of who sits in it, and of his head; and how high his chin and his hat are.</summary>
    private const float Ring = 1.25f, Body = 1.2f, Head = .9f, Chin = 1.2f, Hat = 2.8f;

    private const float Nearest = .5f;

    public static Silhouette Of(Vector3 place, in CameraPose eye)
    {
        var way = place - eye.Position;
        float distance = MathF.Max(Vector3.Dot(way, eye.Forward), Nearest);
        return new(place, Vector3.Dot(way, eye.Right) / distance, Vector3.Dot(way, eye.Up) / distance, distance);
    }

    /// <summary>Which share of a face is lost, his or the other's.</summary>
    public float Hides(in Silhouette other) => Distance < other.Distance ? Hidden(this, other) : Hidden(other, this);

    /// <summary>0 as long as there is water between the two rings, 1 if they are one.</summary>
    public float Touches(in Silhouette other) => Math.Clamp(1 - Vector3.Distance(Place, other.Place) / (2 * Ring), 0, 1);

    /// <summary>Which share of his ring lies beyond the edge of a picture of half that width.</summary>
    public float Cut(float halfWide)
    {
        float half = Ring / Distance;
        return Math.Clamp((MathF.Abs(Aside) + half - halfWide) / (2 * half), 0, 1);
    }

    private static float Hidden(in Silhouette near, in Silhouette far)
    {
        float head = Head / far.Distance, chin = far.Up + Chin / far.Distance, hat = far.Up + Hat / far.Distance;
        float wide = (Body / near.Distance + head - MathF.Abs(near.Aside - far.Aside)) / (2 * head);
        float high = (near.Up + Hat / near.Distance - chin) / (hat - chin);
        return Math.Clamp(wide, 0, 1) * Math.Clamp(high, 0, 1);
    }
}
