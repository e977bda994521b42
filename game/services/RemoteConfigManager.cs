/// <summary>The settings that the game's makers can change after release, with the values that hold until they are read.</summary>
public class RemoteConfigManager : Behaviour
{
    public bool _showDebug;
    public bool _collapsibleBannerEnabled = true;
    public bool _collapsibleBannerFallbackEnabled = true;
    public float _collapsibleBannerInterval = 40;
    /// <summary>
    /// A float, but fetched values lose their fraction. Interstitials are allowed from this level
    /// on, the level itself included.
    /// </summary>
    public float _minLevelToShowAds;
    /// <summary>
    /// Seconds between two interstitials during a player's first run; in later runs _timeBetweenAds
    /// takes its place.
    /// </summary>
    public float _firstTimeUserInterval = 10;
    /// <summary>
    /// Compared with Time.Now by AdManagerMedialink, for interstitials but not for rewarded ads.
    /// </summary>
    public float _minSessionSecondsToShowAds = 10;
    public float _loadingTime = 7.5f;
    public bool _showAppOpenBackground = true;
    public float _specialGiftInterval = 120;
    public bool _allowPlayNoInternet;
    public bool _showInterWinGame = true;
    public bool _showInterNewLevel;
    public bool _showPopupRememberStartGame;
    public int _levelOrderType;
    public bool _extraNetworkAppOpenEnabled = true;
    public float _timeBetweenAds = 25;
    /// <summary>Off means no ads at all.</summary>
    public bool _hien_qc = true;
    public bool _rating_popup;
    public bool _resume_ads;
    public bool _show_open_ads = true;
    public bool _show_open_ads_first_open;
    public bool _show_open_ads_resume;
    public bool _show_mrec = true;

    /// <summary>
    /// These properties read the fields anew at each call, so their values can change when a fetch
    /// succeeds.
    /// </summary>
    public bool COLLAPSIBLE_BANNER_ENABLED => _collapsibleBannerEnabled;
    public bool COLLAPSIBLE_FALLBACK_ENABLED => _collapsibleBannerFallbackEnabled;
    public float COLLAPSIBLE_BANNER_INTERVAL => _collapsibleBannerInterval;
    public float MIN_LEVEL_TO_SHOW_ADS => _minLevelToShowAds;
    public float FIRST_TIME_USER_INTERTISTIAL_INTERVAL => _firstTimeUserInterval;
    public float MIN_SESSION_SECONDS_TO_SHOW_ADS => _minSessionSecondsToShowAds;
    public float LOADING_TIME => _loadingTime;
    public bool SHOW_APP_OPEN_BACKGROUND => _showAppOpenBackground;
    public float SPECIAL_GIF_INTERVAL => _specialGiftInterval;
    public bool ALLOW_PLAY_NO_INTERET => _allowPlayNoInternet;
    public bool SHOW_INTER_WIN_GAME => _showInterWinGame;
    public bool SHOW_INTER_NEW_LEVEL => _showInterNewLevel;
    public bool SHOW_POPUP_REMEMBER_START_GAME => _showPopupRememberStartGame;
    public int LEVEL_ORDER_TYPE => _levelOrderType;
    public bool EXTRA_NETWORK_AOA_ENABLED => _extraNetworkAppOpenEnabled;
    public float TIME_BETWEEN_ADS => _timeBetweenAds;
    public bool HIEN_QC => _hien_qc;
    public bool RATING_POPUP => _rating_popup;
    public bool RESUME_ADS => _resume_ads;
    public bool SHOW_OPEN_ADS => _show_open_ads;
    public bool SHOW_OPEN_ADS_FIRST_OPEN => _show_open_ads_first_open;
    public bool SHOW_OPEN_ADS_RESUME => _show_open_ads_resume;
    public bool SHOW_MREC => _show_mrec;

    /// <summary>Whatever the fields hold now becomes the default of their keys.</summary>
    public void InitializeRemoteConfig()
    {
        // The place in this array is the numeric value of the RemoteConfigKey, so both must keep
        // the same order, from 0 to 22 without gaps. A swapped pair would silently give two
        // settings each other's defaults, and a key beyond the end would throw. A new setting
        // needs its place here, its enum member and its line in OnFetchComplete.
        object[] values =
        [
            _collapsibleBannerEnabled, _collapsibleBannerFallbackEnabled, _collapsibleBannerInterval, _minLevelToShowAds,
            _firstTimeUserInterval, _minSessionSecondsToShowAds, _loadingTime, _showAppOpenBackground, _specialGiftInterval,
            _allowPlayNoInternet, _showInterWinGame, _showInterNewLevel, _showPopupRememberStartGame, _levelOrderType,
            _extraNetworkAppOpenEnabled, _timeBetweenAds, _hien_qc, _rating_popup, _resume_ads, _show_open_ads,
            _show_open_ads_first_open, _show_open_ads_resume, _show_mrec,
        ];
        // The enum member's name is the key's text, so renaming a member also renames the setting
        // that is looked up.
        RemoteSettings.SetDefaults(Enum.GetValues<RemoteConfigKey>().ToDictionary(key => key.ToString(), key => values[(int)key]));
        if (_showDebug) Log.Info("Defaults set.");
        // Comes after the defaults, because a successful fetch overwrites the fields with whatever
        // RemoteSettings then returns.
        FetchRemoteConfig();
    }

    public void FetchRemoteConfig()
    {
        // When the fetch fails, the fields keep what they hold: the starting values or those of
        // the last successful fetch.
        if (!RemoteSettings.Fetch()) return;

        // Activated before OnFetchComplete reads the values, so that it reads the fetched ones.
        RemoteSettings.Activate();
        Log.Info($"Remote data loaded and ready (last fetch time {RemoteSettings.LastFetchTime}).");
        OnFetchComplete();
    }

    /// <summary>
    /// Copies the settings into the fields and replaces whatever was there, including values
    /// changed by hand since the start.
    /// </summary>
    public void OnFetchComplete()
    {
        if (_showDebug) Log.Info("Remote config fetched and activated.");

        _collapsibleBannerEnabled = Flag(RemoteConfigKey.collapsible_banner_enabled);
        _collapsibleBannerFallbackEnabled = Flag(RemoteConfigKey.collapsible_banner_fallback_enabled);
        _collapsibleBannerInterval = Number(RemoteConfigKey.collapsible_banner_interval);
        // Cut to a whole level: 3.9 becomes 3, so a player at level 3 already gets ads.
        _minLevelToShowAds = MathF.Truncate(Number(RemoteConfigKey.min_level_to_show_ads));
        _firstTimeUserInterval = Number(RemoteConfigKey.first_time_user_intertistial_interval);
        _minSessionSecondsToShowAds = Number(RemoteConfigKey.min_session_seconds_to_show_ads);
        _loadingTime = Number(RemoteConfigKey.loading_time);
        _showAppOpenBackground = Flag(RemoteConfigKey.show_app_open_background);
        _specialGiftInterval = Number(RemoteConfigKey.special_gif_interval);
        _allowPlayNoInternet = Flag(RemoteConfigKey.allow_play_no_internet);
        _showInterWinGame = Flag(RemoteConfigKey.show_inter_win_game);
        _showInterNewLevel = Flag(RemoteConfigKey.show_inter_new_level);
        _showPopupRememberStartGame = Flag(RemoteConfigKey.show_popup_remember_start_game);
        // The cast cuts toward zero, so 2.7 selects type 2.
        _levelOrderType = (int)Number(RemoteConfigKey.level_order_type);
        _extraNetworkAppOpenEnabled = Flag(RemoteConfigKey.extra_network_aoa_enabled);
        // The key is named differently from the field: this setting is found under ads_interval.
        _timeBetweenAds = Number(RemoteConfigKey.ads_interval);
        // AdManagerMedialink copies this into showAds at each interstitial or rewarded request, so
        // a change takes hold with the next one.
        _hien_qc = Flag(RemoteConfigKey.hien_qc);
        _rating_popup = Flag(RemoteConfigKey.rating_popup);
        _resume_ads = Flag(RemoteConfigKey.resume_ads);
        _show_open_ads = Flag(RemoteConfigKey.show_open_ads);
        _show_open_ads_first_open = Flag(RemoteConfigKey.show_open_ads_first_open);
        _show_open_ads_resume = Flag(RemoteConfigKey.show_open_ads_resume);
        _show_mrec = Flag(RemoteConfigKey.show_mrec);
    }

    static bool Flag(RemoteConfigKey key) => RemoteSettings.GetFlag(key.ToString());
    /// <summary>
    /// Whole numbers pass through float as well, which holds them exactly up to 16777216.
    /// </summary>
    static float Number(RemoteConfigKey key) => (float)RemoteSettings.GetNumber(key.ToString());
}
