using App.Core.Businesses.Levelled;

namespace App.Core.Businesses;

/// Makes a business of a category. None for a category whose kind does not exist.
public sealed class BusinessesCreator
{
    public IBusiness? Create(string category) => category switch
    {
        Textile.FeatureName => new Textile(),
        Catering.FeatureName => new Catering(),
        Mining.Mining.FeatureName => new Mining.Mining(),
        _ => null,
    };
}
