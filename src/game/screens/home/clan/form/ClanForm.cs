/*
 * Lets the player fill in a clan's settings and passes them, once checked, to the callback given
 * at construction. AffForm and AffFormForModif both go through Enter, which loads the fields from
 * a ClanSettings, clears old error marks and slides the form in. The rows then change the cups,
 * the admission and the country, and Write brings their texts up to date. Submit either marks what
 * is wrong or sends; sending does not close the form, which waits for its owner to call Exit.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>A clan's settings, as its form shows and sends them.</summary>
public sealed record ClanSettings(string Name, int Background, int Icon, string Description, int MinCups, TypeDeClub Type, string Country);

/// <summary>The form that founds a clan or edits it. It hands on only what is complete and polite.</summary>
public sealed class ClanForm : Element
{
    /// <summary>
    /// boxTop equals the height of the page's signboard, 212, so the banner being chosen stays in
    /// view above the box.
    /// </summary>
    private const float slide = 0.2f, boxTop = 212, boxHeight = 1108, missingMarkTime = 3, nameMarkTime = 4.5f;

    private readonly Action<ClanSettings> send;
    private readonly Label TextCrea_Creation = TextPresets.White(size: Theme.TitleText).OnOneLine(700).AlignedLeft();
    private readonly Field NomClubCrea = new(Texts.ClanEnterName, TextLimits.ClanName, FormRows.ValueWidth, FormRows.Height);
    private readonly Label clanName = TextPresets.Brown(size: Theme.NameText).OnOneLine(FormRows.ValueWidth).Plain();
    private readonly Label TextCrea_Pays = TextPresets.Brown(), TextCrea_NBCoupes = TextPresets.Brown();
    private readonly Formulaire_Gestion_IconesAndFlags FormulaireInfos;
    private readonly Button BoutonCrea_Open, BoutonCrea_Creer;
    /// <summary>
    /// Set by Enter. It decides whether a name is asked for and how far ToggleTypeClan may go.
    /// </summary>
    private bool isEditing;
    private int nbCoupesCreer;
    private TypeDeClub EtatClubCreer;
    private string? PaysChoix;

    /// <param name="preview">Shows the banner as it is being chosen.</param>
    public ClanForm(Fagnon preview, Action<ClanSettings> send, Action close) : base("form")
    {
        this.send = send;
        FormulaireInfos = new(preview);
        // Reserved characters vanish from the input itself, so Submit has no separate message for
        // them.
        NomClubCrea.InputBox.TextInput.Filter = static text => string.Concat(text.Where(static character => !Names.Reserved.Contains(character)));
        NomClubCrea.Next = descriptionTexte;
        BoutonCrea_Open = new("", ButtonColor.Blue, ToggleTypeClan, FormRows.ValueWidth, FormRows.Height) { Name = "entry" };
        BoutonCrea_Creer = new("", ButtonColor.Green, Submit, 560, 120);
        // The name row holds an input and a plain label; Enter activates one of them, since a name
        // can be typed when founding but only read when editing.
        var formRows = new Column(12)
        {
            FormRows.CreateRow(Texts.ClanName, NomClubCrea, clanName),
            FormulaireInfos,
            FormRows.CreateCountryRow(Texts.ClanCountry, TextCrea_Pays, Texts.ClanChoose, OpenPaysForFormulaire),
            FormRows.CreateRow(Texts.ClanRequiredCups, FormRows.CreateStepper("required", TextCrea_NBCoupes, GestionCups)),
            FormRows.CreateRow(Texts.ClanAdmission, BoutonCrea_Open),
            FormRows.CreateRow(Texts.ClanDescription, descriptionTexte).OfSize(FormRows.Width, descriptionTexte.Height + 12),
            BoutonCrea_Creer,
        };
        this.OfSize(Theme.PageWidth, boxTop + boxHeight).With(
            TextCrea_Creation.At(Align.TopLeft, 180, -68),
            Button.ForClosing(close).CenteredOn(Align.TopRight, -52, -106),
            Frames.Box(Theme.PageWidth, boxHeight).At(Align.Bottom).With(formRows));
    }

    public Field descriptionTexte { get; } = new(Texts.DescribeClan, TextLimits.ClanDescription, FormRows.ValueWidth, 180);

    /// <summary>
    /// Starts with banner numbers of 0, which Submit refuses, so the player has to choose both
    /// parts before founding.
    /// </summary>
    public void AffForm() =>
        Enter(new("", Background: 0, Icon: 0, "", MinCups: 0, TypeDeClub.Ouvert, ModelJoueur.iso_pays ?? ""), forEditing: false);

    public void AffFormForModif() => Enter(
        new(ModelInfoClub.club_nom ?? "", ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone, ModelInfoClub.club_description ?? "",
            ModelInfoClub.club_coupes_min, ModelInfoClub.club_type, ModelInfoClub.club_iso_pays ?? ""),
        forEditing: true);

    /// <summary>Slides out to the right.</summary>
    public void Exit()
    {
        if (Active) SlideAway(MenuViewSprite.Size.X, default);
    }

    private void Enter(ClanSettings settings, bool forEditing)
    {
        isEditing = forEditing;
        TextCrea_Creation.Text = isEditing ? Texts.EditClan : Texts.NewClan;
        BoutonCrea_Creer.Text = isEditing ? Texts.Save : Texts.CreateTheClan;
        // Emptied in both modes. When editing, Submit therefore reads an empty name, which the
        // page leaves out of the update.
        NomClubCrea.Text = "";
        NomClubCrea.Active = !isEditing;
        clanName.Text = settings.Name;
        clanName.Active = isEditing;
        descriptionTexte.Text = settings.Description;
        nbCoupesCreer = settings.MinCups;
        EtatClubCreer = settings.Type;
        PaysChoix = settings.Country;
        // Also redraws the preview, through the picker's LayOut.
        FormulaireInfos.SetIconeAndFond(settings.Background, settings.Icon);
        HideErrorFormulaire();
        Write();
        SlideIn(MenuViewSprite.Size.X, default);
    }

    private Tween SlideIn(float from, Ease ease)
    {
        // Stops a slide still under way, so that two do not move X at once. The pointer must be
        // let in again because SlideAway shuts it out.
        this.KillTweens();
        Active = true;
        IgnoresPointer = false;
        X = from;
        return this.MoveXTo(0, slide, ease);
    }

    private void SlideAway(float to, Ease ease)
    {
        this.KillTweens();
        IgnoresPointer = true;
        this.MoveXTo(to, slide, ease).Then(() => Active = false);
    }

    private void Write()
    {
        // A country without a known name, such as an unset one, reads as all countries.
        TextCrea_Pays.Text = FormRows.GetCountryName(PaysChoix) is { Length: > 0 } name ? name : Texts.AllCountries;
        TextCrea_NBCoupes.Text = $"{TextPresets.Number(nbCoupesCreer)} {Icons.InText(Icons.Cup)}";
        // The enum's number is the index into the texts, so both must keep the same order.
        BoutonCrea_Open.Text = ModelTexte.GetTexte(ModelTexte.ClubTexte_Etat[(int)EtatClubCreer]);
    }

    // A clan that nobody could ever enter cannot be founded.
    private void ToggleTypeClan()
    {
        // Steps through the admissions and wraps to Ouvert after Prive when editing, or after
        // Ferme when founding. Comparing with >= also brings back a value beyond the limit.
        EtatClubCreer = EtatClubCreer >= (isEditing ? TypeDeClub.Prive : TypeDeClub.Ferme) ? TypeDeClub.Ouvert : EtatClubCreer + 1;
        Write();
    }

    private void GestionCups(int direction)
    {
        // Stops at 0: with fewer cups than one step left, an arrow to the left gives 0, not a
        // negative number.
        nbCoupesCreer = Math.Max(0, nbCoupesCreer + direction * SearchFilters.CupsStep);
        Write();
    }

    private void OpenPaysForFormulaire()
    {
        // Leaves to the left to make way for the country list; AssignePays brings the form back
        // from that side with its fields untouched.
        GestionSelectionPays.AppelSelecteurPays(AssignePays);
        SlideAway(-MenuViewSprite.Size.X, Ease.InBackBy(1.25f));
    }

    private void AssignePays(string? code)
    {
        // A null code keeps the country chosen before.
        PaysChoix = code ?? PaysChoix;
        Write();

        // The player may have entered or lost a clan meanwhile.
        if (HomeClanSprite.instance is { IsFormOpen: true }) SlideIn(-MenuViewSprite.Size.X, Ease.OutBackBy(1.25f)).After(0.15f);
    }

    private void Submit()
    {
        var name = NomClubCrea.Text.Trim();
        // An impolite name does not count as missing, even if it is invalid too, so that it
        // reaches the branch below and gets its own message.
        var lacksName = !isEditing && !Names.IsValid(name) && !Profanity.IsIn(name);
        var lacksBanner = FormulaireInfos.IDFlag == 0 || FormulaireInfos.IDIcon == 0;
        // What is missing comes first: an impolite name with no banner has just the banner marked,
        // and is refused at the next press.
        if (lacksName || lacksBanner) Mark(lacksName, lacksBanner, missingMarkTime);
        else if (Profanity.IsIn(name))
        {
            AffichageInfos.AfficheMessage(Texts.ClanNameRefused, Palette.Alert, DelayFade: 3.5f, TempsMonter: 4.5f);
            Mark(name: true, banner: false, nameMarkTime);
        }
        else
        {
            // An impolite description is masked and sent, whereas an impolite name is refused.
            var description = Profanity.Mask(descriptionTexte.Text);
            send(new(name, FormulaireInfos.IDFlag, FormulaireInfos.IDIcon, description, nbCoupesCreer, EtatClubCreer, PaysChoix ?? ""));
        }
    }

    private void Mark(bool name, bool banner, float duration)
    {
        // Without this, an earlier timer would end the new marks too soon: marked at 0 s and again
        // at 2 s, they would go at 3 s instead of 5.
        Cancel(HideErrorFormulaire);
        NomClubCrea.Tint = name ? Palette.Alert : Palette.White;
        FormulaireInfos.Tint = banner ? Palette.Alert : Palette.White;
        BoutonCrea_Creer.Color = ButtonColor.Red;
        After(duration, HideErrorFormulaire);
    }

    private void HideErrorFormulaire()
    {
        // Enter calls this directly as well, so a timer may still be waiting.
        Cancel(HideErrorFormulaire);
        NomClubCrea.Tint = FormulaireInfos.Tint = Palette.White;
        BoutonCrea_Creer.Color = ButtonColor.Green;
    }
}
