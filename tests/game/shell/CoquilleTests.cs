/*
 * Checks the shell around the game's screens: native dialogues, pop-up windows, the veils that
 * block clicks, and the sounds and pictures that the game's lists refer to. Dialogues and veils
 * are static state, so the first test empties the queue before adding its own. Where a tap has to
 * find its way through layers, Toucher sends it through Input to a point on the stage instead of
 * calling the answer directly.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game;

public class CoquilleTests : Modeles
{
    [Fact]
    public void Dialogues_come_one_by_one_and_a_forced_one_drops_all_others()
    {
        NativeDialogs.CloseDialogs();
        List<string> reponses = [];
        NativeDialogs.AfficheDialog("a", "", "ok", () => reponses.Add("a"));
        NativeDialogs.AfficheDialogueOuiNon("b", "", "oui", "non", () => reponses.Add("b oui"), () => reponses.Add("b non"));
        NativeDialogs.AfficheDialog("c", "", "ok", () => reponses.Add("c"));

        NativeDialogs.Repondre(oui: true);
        NativeDialogs.Repondre(oui: false);
        // The forced d drops c, which is never answered. The answer to d opens e, and closing d
        // must not take e away with it.
        NativeDialogs.AfficheDialog("d", "", "ok", () => NativeDialogs.AfficheDialog("e", "", "ok"), forceAffichage: true);
        NativeDialogs.Repondre(oui: true);

        Assert.Equal(["a", "b non"], reponses);
        Assert.Equal("e", NativeDialogs.Affiche?.Titre);
    }

    [Fact]
    public void Of_the_windows_that_wait_the_latest_comes_first_and_one_that_was_pushed_aside_comes_back()
    {
        using var stage = new Stage();
        stage.Add(PopupsManager.Creer());
        stage.Step();
        List<string> fermes = [];
        DataPopup Fenetre(string titre) =>
            new() { titre = titre, forceOnTop = true, closeWithOverlay = true, onClose = () => fermes.Add(titre) };

        foreach (var titre in (string[])["a", "b", "c"]) PopupsManager.InstancierPopUp(Fenetre(titre));
        // a is on screen when d is forced over it, so it returns as soon as d closes. Then the
        // waiting b and c come, latest first, which gives d, a, c, b. The copy keeps the onClose
        // made for d.
        PopupsManager.InstancierPopUp(Fenetre("d") with { forceAffichage = true, showSame = true });
        for (var i = 0; i < 4; i++)
        {
            stage.Step();
            Assert.Single(stage.Find("popups")!.Children);
            var voile = (Element)stage.Find("popup")!.Children[0];
            // The tap goes to the veil, 500 from its origin, because closeWithOverlay lets the
            // veil close the window.
            Toucher(stage, voile.ToWorld(new Vector2(0, 500)));
        }

        Assert.Equal(["d", "a", "c", "b"], fermes);
        Assert.Null(PopupsManager.Instance!.ActualPopUp_Data);
    }

    [Fact]
    public void The_veil_of_a_purchase_is_lifted_only_by_the_shop()
    {
        ScreenLoader.ShowOverlay(boutique: true);
        ScreenLoader.HideOverlay();
        // EnabledOverlay is true when no veil blocks, so false here means that the plain call left
        // the shop's veil up.
        Assert.False(MyClickRaycaster.EnabledOverlay);

        ScreenLoader.HideOverlay(boutique: true);
        Assert.True(MyClickRaycaster.EnabledOverlay);
    }

    [Fact]
    public void A_dialogue_is_answered_while_the_loading_screen_and_every_veil_are_up()
    {
        using var stage = new Stage();
        stage.Add(new SceneObject { ScreenLoader.Creer(1), EcranDialogue.Creer(9) });
        ScreenLoader.ShowLoader();
        ScreenLoader.ShowOverlayTransparent();
        var reponse = false;
        NativeDialogs.AfficheDialog("titre", "texte", "ok", () => reponse = true, forceAffichage: true);
        stage.Advance(1);

        Toucher(stage, ((Element)stage.Find("dialogue")!.GetBelow<Clickable>()!.Owner).Centre);
        Assert.True(reponse);
    }

    [Fact]
    public void Every_sound_tune_card_and_pot_is_there()
    {
        Connecter();
        // The value none is left out; any other one that is added without a sound fails here.
        Assert.DoesNotContain(Enum.GetValues<_IDSon>(), son => son != _IDSon.none && SoundManager.GetClip(son) is null);
        Assert.DoesNotContain(Enum.GetValues<_IDMusic>(), air => air != _IDMusic.none && Sounds.Get(SoundManager.Air(air)) is null);

        string[] images =
        [
            .. ParamsJeu.params_fruits.Select(fruit => HelperImagesFruits.GetSpriteCarteFruit(fruit.no_fruit)),
            .. ParamsJeu.liste_champis.Select(champi => HelperImagesChampis.GetSpriteCarteChampi(champi.num)),
            .. Enum.GetValues<TypePot>().Where(pot => pot > 0).Select(HelperImagesPots.GetSpriteImagePot),
        ];
        Assert.DoesNotContain(images, image => !Pictures.Exists(image));
    }

    private static void Toucher(Stage stage, Vector2 point)
    {
        Input.Press(point);
        // Time passes between press and release so that the stage sees them in different frames.
        stage.Advance(0.1f);
        Input.Release(point);
        stage.Advance(0.1f);
    }
}
