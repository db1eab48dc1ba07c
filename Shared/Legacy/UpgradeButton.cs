using System.Globalization;
using Quandrel.Runtime;

/// <summary>Offers an upgrade: what it changes, and what it costs of each resource.</summary>
public sealed class UpgradeButton : Component
{
    /// <summary>What the button shows.</summary>
    public sealed class DataToken(int resources)
    {
        public float CurrentValue, UpgradedValue;

        /// <summary>For each resource how much is needed, and whether there is enough of it.</summary>
        public readonly (float Amount, bool Enough)[] RequiredResources = new (float, bool)[resources];
    }

    /// <summary>Somebody wants what the button shows to be changed.</summary>
    public delegate void UpdateAction(DataToken data);

    public Rgba _resourceOkColor = Rgba.White, _insufficientColor = new(255, 0, 0);
    public required Button _button;
    public required Label _currentValue, _upgradedValue;
    public string _valueStringFormat = "0";

    /// <summary>One price for each kind of resource.</summary>
    public required Label[] _requiredResourcesIndex;
    public string _resourceStringFormat = "0";

    private DataToken? _token;

    public Button Button => _button;

    public DataToken Token => _token ??= new(_requiredResourcesIndex.Length);

    public static (float Amount, bool Enough) CheckResource(float required, float current) => (required, required <= current);

    public void UpdateValues(DataToken updatedData)
    {
        _currentValue.Text = Write(updatedData.CurrentValue, _valueStringFormat);
        _upgradedValue.Text = Write(updatedData.UpgradedValue, _valueStringFormat);
        bool isAffordable = true;
        for (int i = 0; i < _requiredResourcesIndex.Length; i++)
        {
            var (amount, enough) = updatedData.RequiredResources[i];
            var price = _requiredResourcesIndex[i];
            price.Object.SetActive(amount > 0);
            price.Text = Write(amount, _resourceStringFormat);
            price.TextColour = enough ? _resourceOkColor : _insufficientColor;
            isAffordable &= enough || amount == 0;
        }

        _button.Interactable = isAffordable;
    }

    private static string Write(float value, string format) => value.ToString(format, CultureInfo.InvariantCulture);
}
