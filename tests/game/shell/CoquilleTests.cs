using Pellomar.Engine;
using Pellomar.Game;
using Xunit;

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
        NativeDialogs.AfficheDialog("d", "", "ok", () => NativeDialogs.AfficheDialog("e", "", "ok"), forceAffichage: true);
        NativeDialogs.Repondre(oui: true);

        Assert.Equal(["a", "b non"], reponses);
        Assert.Equal("e", NativeDialogs.Affiche?.Titre);
    }

    [Fact]
    public void The_veil_of_a_purchase_is_lifted_only_by_the_shop()
    {
        ScreenLoader.ShowOverlay(boutique: true);
        ScreenLoader.HideOverlay();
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

        var bouton = (Element)stage.Find("dialogue")!.GetBelow<Clickable>()!.Owner;
        Input.Press(bouton.Centre);
        stage.Advance(0.1f);
        Input.Release(bouton.Centre);
        stage.Advance(0.1f);
        Assert.True(reponse);
    }

    [Fact]
    public void Music_fades_into_the_next_piece_and_stands_still_while_it_is_off()
    {
        using var stage = new Stage();
        var musique = stage.Add(SoundManager.Creer()).Components.OfType<Speaker>().Last();
        SoundManager.CallMusic(_IDMusic.Home);
        stage.Advance(2);
        Assert.Equal(("accueil", 0.15f), (musique.Sound?.Name, musique.Volume));

        SoundManager.CallMusic(_IDMusic.EndGame, epic: true);
        stage.Advance(0.2f);
        Assert.Equal("accueil", musique.Sound?.Name);
        stage.Advance(3);
        Assert.Equal(("derniere-minute", 0.3f), (musique.Sound?.Name, musique.Volume));

        ParamClient.Pref_Music = false;
        stage.Step();
        Assert.False(musique.IsPlaying);
        SoundManager.CallMusic(_IDMusic.Home);
        stage.Advance(1);
        Assert.Equal("derniere-minute", musique.Sound?.Name);

        ParamClient.Pref_Music = true;
        stage.Advance(4);
        Assert.Equal(("accueil", true), (musique.Sound?.Name, musique.IsPlaying));
    }

    [Fact]
    public void Every_sound_tune_card_and_pot_is_there()
    {
        Connecter();
        Assert.Empty(Enum.GetValues<_IDSon>().Where(son => son != _IDSon.none && SoundManager.GetClip(son) is null));
        Assert.Empty(Enum.GetValues<_IDMusic>().Where(air => air != _IDMusic.none && Sounds.Get(SoundManager.Air(air)) is null));

        string[] images =
        [
            .. ParamsJeu.GetParamsFruits().Select(fruit => HelperImagesFruits.GetSpriteCarteFruit(fruit.no_fruit)),
            .. ParamsJeu.GetParamsChampis().Select(champi => HelperImagesChampis.GetSpriteCarteChampi(champi.num)),
            .. Enum.GetValues<TypePot>().Where(pot => pot > 0).Select(HelperImagesPots.GetSpriteImagePot),
        ];
        Assert.Empty(images.Where(image => !Pictures.Exists(image)));
    }
}
