namespace Quandrel.Application.FirebaseSDK.Cheats;

using System.Globalization;
using Quandrel.Utils;

/// <summary>A remote value of one of the three kinds, or none.</summary>
public readonly record struct ConfigValue(Option<string> Text, Option<double> Number, Option<bool> Flag)
{
    public bool HasValue => Text.HasValue || Number.HasValue || Flag.HasValue;

    /// <summary>Its place in the list of kinds: text, number, flag.</summary>
    public int Kind => Text.HasValue ? 0 : Number.HasValue ? 1 : Flag.HasValue ? 2 : 0;

    /// <summary>As the console shows it.</summary>
    public string Shown
    {
        get
        {
            foreach (string text in Text) return text;
            foreach (double number in Number) return number.ToString("F2", CultureInfo.InvariantCulture);
            return Flag.IsTrue() ? "<color=#00BB00><b>Enabled</b></color>" : "<color=#BB0000><b>Disabled</b></color>";
        }
    }
}
