/// <summary>Writes down what an ad has earned, once for each of the two services.</summary>
static class AdRevenue
{
    /// <summary>The first network pays in millionths and is noted even before analytics are ready.</summary>
    public static void LogAppOpen(string source, long micros)
    {
        double revenue = micros / 1_000_000.0;
        LogAttribution("adnetix", revenue, "App Open", "place");
        EventJournal.Write("analytics", "ad_impression",
            ("ad_platform", "adnetix"), ("ad_source", source), ("ad_unit_name", "app_open"), ("currency", "USD"), ("value", revenue));
    }

    public static void LogMediationAnalytics(AdPayment payment)
    {
        if (!TelemetraManager.isReady) return;

        EventJournal.Write("analytics", "ad_impression", ("ad_platform", "Medialink"), ("ad_source", payment.Network),
            ("ad_unit_name", payment.UnitId), ("ad_format", payment.Format), ("currency", "USD"), ("value", payment.Revenue));
    }

    public static void LogMediationAttribution(AdPayment payment) => LogAttribution("medialink", payment.Revenue, payment.Format, payment.UnitId);

    static void LogAttribution(string mediation, double revenue, string adType, string placement) =>
        EventJournal.Write("attribution", "ad_revenue", ("monetization_network", "monetizationNetworkEx"), ("mediation_network", mediation),
            ("revenue", revenue), ("currency", "USD"), ("country", Utils.GetUserCountry()), ("ad_type", adType), ("placement", placement));
}
