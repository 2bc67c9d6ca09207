using Pellomar.App;
using Pellomar.Gallery;
using Pellomar.Game;

StylesTexte.Enregistrer();
GalleryScenes.Register();
return new SceneProgram("Pellomar gallery", firstScene: "Basket").Run(args);
