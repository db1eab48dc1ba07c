/*
 * Turns authored fields into the terms of an offer, where the flags decide which times exist at
 * all.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Utils;

/// <summary>The authored terms of one offer.</summary>
public sealed class PremiumCurrencyConversionOfferConfig : IPremiumCurrencyConversionOfferConfig
{
    public IPremiumCurrencyConversionOfferConfig.Type _offerType = IPremiumCurrencyConversionOfferConfig.Type.UpgradePopup;
    public float _upgradeCoinsFactor = 1;
    public float _discount;
    public bool _isSinglePurchase;
    public bool _isTimeLimited;

    /// <summary>In seconds.</summary>
    public float _duration = 600, _coolDown = 3600;

    public IPremiumCurrencyConversionOfferConfig.Type OfferType => _offerType;
    public float UpgradeCoinsFactor => _upgradeCoinsFactor;
    public float Discount => _discount;
    public bool IsSinglePurchase => _isSinglePurchase;
    public Option<TimeSpan> Duration => _isTimeLimited ? new(_duration.Seconds()) : default;
    /// <summary>
    /// A single purchase has a cool-down even without a time limit, since buying ends the offer.
    /// With neither flag the value of _coolDown is ignored.
    /// </summary>
    public Option<TimeSpan> CoolDown => _isSinglePurchase || _isTimeLimited ? new(_coolDown.Seconds()) : default;
}
