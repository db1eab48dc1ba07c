namespace Quandrel.Application;

using Quandrel.Application.Utils;

/// <summary>Thousandths as fractions and texts, and back.</summary>
public static class PerMilleExtensions
{
    public static float AsFloat(this Permille permille) => permille.Permilles / 1000f;

    /// <summary>Whole percent, "12%".</summary>
    public static string AsFullPercentageString(this Permille permille) => (permille.Permilles / 10).ToInvariantString() + "%";

    /// <summary>Percent with one decimal place, "12.3%".</summary>
    public static string AsPercentageString(this Permille permille)
    {
        var (percent, tenths) = Math.DivRem(Math.Abs((long)permille.Permilles), 10);
        return $"{(permille.Permilles < 0 ? "-" : "")}{percent}.{tenths}%";
    }

    /// <summary>1 is the whole; what lies below a thousandth is dropped.</summary>
    public static Permille AsPerMille(this float fraction) => new((int)(fraction * 1000f));

    public static Permille PerMille(this int permilles) => new(permilles);
}
