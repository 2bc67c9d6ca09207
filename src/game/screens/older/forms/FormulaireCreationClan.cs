/*
 * Collects a clan's name and description and asks CreationDeClan to found it. AfficherFormulaire
 * resets the fields and shows the window, and the inherited buttons call Send or
 * MasquerFormulaire. Send checks the lengths and leaves the window open, since closing it is up to
 * the two callbacks that it hands over.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Older;

/// <summary>The older form to found a clan. Only name and description count: banner, cups, kind and country are always the same.</summary>
public sealed class FormulaireCreationClan : OlderForm
{
    private const string logo = "00", cups = "100", country = "73";

    private readonly Field InputNomClub, InputLogoClub, InputDescClub, InputCoupesClub;
    private readonly Image ToggleClubOuvert = new("", "switch") { Size = new(170, 88) };
    private readonly Image knob = Icons.Create("ui/button-round", 76);

    public FormulaireCreationClan() : base(Texts.OldHomeNewClan)
    {
        InputNomClub = Row(Texts.NameField);
        InputLogoClub = Row(Texts.LogoField);
        InputDescClub = Row(Texts.DescriptionField);
        InputCoupesClub = Row(Texts.CupsField);
        Row(Texts.OpenField, new Element().OfSize(600, 88)
            .With(ToggleClubOuvert.With(knob).CenteredOn(Align.Left, 85).WhenClicked(() => IsOpen = !IsOpen)));
    }

    private bool IsOpen
    {
        // The setter also moves the knob and swaps the picture, so the switch always shows the
        // stored value.
        get;
        set
        {
            field = value;
            knob.X = value ? 40 : -40;
            ToggleClubOuvert.Source = value ? "ui/switch-active" : "ui/switch";
        }
    }

    public void AfficherFormulaire()
    {
        Clear();
        Window.Active = true;
    }

    public override void MasquerFormulaire()
    {
        Clear();
        base.MasquerFormulaire();
    }

    protected override void Send()
    {
        // Whatever was typed in these two fields is overwritten first, so the cups parsed below
        // come from the constant.
        InputLogoClub.Text = logo;
        InputCoupesClub.Text = cups;
        // A name needs 5 to 20 characters and a description 10 to 60; otherwise nothing is sent
        // and the form stays open.
        if (InputNomClub.Text.Length is <= 4 or > 20 || InputDescClub.Text.Length is <= 9 or > 60) return;

        CreationDeClan.Creer(
            InputNomClub.Text, FondLogoClub: 0, IconeLogoClub: 0, InputDescClub.Text, TypeFromServer.GetInt(InputCoupesClub.Text),
            TypeDeClub.Prive, country, MasquerFormulaire, Fail);
    }

    private void Clear()
    {
        InputNomClub.Text = InputDescClub.Text = "";
        InputLogoClub.Text = logo;
        InputCoupesClub.Text = cups;
        IsOpen = true;
    }

    private void Fail(int wait)
    {
        // The form closes before the dialog tells how long the player must still wait.
        MasquerFormulaire();
        NativeDialogs.AfficheDialog(
            "erreur", $"Demande de clan en attente, impossible de creer un clan pendant encore: {Texte.ToCoCTime(wait, max: 2)}", "OK",
            forceAffichage: true, preventReset: true);
    }
}
