-- The sea chart. The player chooses an isle and sails there; the keepers line up before its tower.

local Battle = require "Jaxo/model/Battle"
local Chart = require "Jaxo/scene/Chart"
local Home = require "Jaxo/scene/Home"
local Voyage = require "Jaxo/model/Voyage"
local T = require("service/Language").Text

local dialog = {}
ChartCtrl = dialog

local DawnSeconds = 0.5 -- before a new light burns
local SecondsOfPanel = 0.12 -- in which it goes
local SecondsOfNews = 2.5
local WarmWhite = Color.New(1, 0.96, 0.9, 1)
local Gained = 3 -- a row of SoundConfig

local target -- the isle's number
local dawn -- the timer of a new light

function dialog.GetPanelName() return "voyage/Chart", "chart" end

function dialog.Awake(lb)
  lb:AddClick(dialog.back, dialog.Back)
  lb:AddClick(dialog.sail, dialog.Sail)
end

--- `won` is the isle that the player has just won, if any.
function dialog.OnCreate(won)
  dialog.panel.Alpha, dialog.panel.TakesHits = 1, true
  dialog.pins.Object:SetActive(true)
  dialog.news.text = ""
  dialog.Show(won and won - 1 or Voyage.lit)
  if won then
    dawn = Timer.new(function()
      Chart.Light(won)
      UIController.OnPlayAudio(Gained)
      dialog.TellOf(won)
      dialog.Show(won)
    end, DawnSeconds)
  end
end

--- Below the title, where the usual notices would hide the next isle's name.
function dialog.TellOf(won)
  dialog.news.text = T("%s的灯又亮了", T(Voyage.isles[won].name))
  dialog.news.Color = WarmWhite
  Engine.GraphicTweens.Fade(dialog.news, 0, 0.35):Delay(SecondsOfNews)
end

function dialog.OnClose()
  Chart.Stop()
  if dawn then dawn:stop() end
  dawn = nil
end

--- With the towers up to `lit` burning.
function dialog.Show(lit)
  local shown = math.min(lit + 1, #Voyage.isles)
  local pins = dialog.pins:UpdateItems(shown)
  for number = 1, shown do
    pins[number - 1].self:Show(Chart.Isle(number), Voyage.isles[number].name, number <= lit, function() dialog.Choose(number) end)
  end
  dialog.Choose(shown)
end

function dialog.Choose(number)
  if Chart.IsSailing() then return end
  target = number
  dialog.name.text = T(Voyage.isles[number].name)
  dialog.about.text = T(Voyage.isles[number].about)
  Chart.Plan(number)
end

local function hidePanel()
  dialog.panel.TakesHits = false
  Engine.GraphicTweens.Fade(dialog.panel, 0, SecondsOfPanel)
end

function dialog.Sail()
  hidePanel()
  Chart.Sail(function()
    dialog.pins.Object:SetActive(false)
    Battle.Prepare(target)
  end)
end

function dialog.Back()
  Chart.Stop()
  dialog.panel.TakesHits = false
  Home.Enter(function()
    dialog.pins.Object:SetActive(false)
    UIController.Open("main/Jaxo_MainUI")
  end)
end
