namespace Brindlex.App;

/// <summary>The controller that owns a whole scene: its transition, its input blocking and the back key.</summary>
public abstract class MasterController : BaseController
{
    /// <param name="transitioner">The curtain, with the music fading, unless told.</param>
    protected MasterController(Transitioner? transitioner = null)
    {
        Transitioner = Add(transitioner ?? new BatchTransitioner(new Curtain(), new FadeAudio()));
        AddComponent(new Duties(this));
    }

    public static string PrivacyPolicyUrl => LegalLinksHelper.GetPrivacyPolicyUrl();
    public static string TermsOfServiceUrl => LegalLinksHelper.GetTermsOfServiceUrl();
    public static string AdPartnersUrl => LegalLinksHelper.GetAdPartnersUrl();

    public Transitioner Transitioner { get; }

    public static void OpenPrivacyPolicy() => World.OpenLink(PrivacyPolicyUrl);

    public static void OpenTermsOfService() => World.OpenLink(TermsOfServiceUrl);

    public static void OpenAdPartners() => World.OpenLink(AdPartnersUrl);

    public static void ShowHelpFAQs()
    {
        OpenLinkInSetting("help_faq_url");
        BrindlexLogger.FaqScreenEnter();
    }

    /// <summary>The setting is a whole address, or a path on the game's server.</summary>
    public static void OpenLinkInSetting(string key)
    {
        var address = SettingStore.GetString(key);
        World.OpenLink(address.StartsWith('/') ? HTTP.URLFor(address) : address);
    }

    /// <summary>Escape was released while input is on.</summary>
    protected abstract void HandleBackButtonPressed();

    sealed class Duties(MasterController controller) : Component
    {
        LevelManager? levels;

        protected override void Created()
        {
            InputManager.Initialize();
            levels = LevelManager.Instance;
            levels.Transitioner = controller.Transitioner;
        }

        protected override void Update()
        {
            if (Input.Released(Key.Escape))
                controller.HandleBackButtonPressed();
        }

        protected override void Destroyed()
        {
            levels?.Transitioner = null;
            InputManager.Cleanup();
        }
    }
}
