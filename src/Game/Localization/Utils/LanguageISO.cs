namespace OrvexPlugins.Localization;

/// <summary>The language codes in a table's header.</summary>
public enum LanguageISO
{
    KEY, EN, RU, JP, FR, DE, ES, IT, PT, FI, ID, HI, NO, AR, PL, KO, ZH_TW, ZH_SG, UK, HE, TH, VI, SV, BG, SR, CS, HU, LV, RO, LT, HR,
}
